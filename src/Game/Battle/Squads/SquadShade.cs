using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Squads of the same kind wear different shades of blue, so that the player can tell them apart in a crowd.</summary>
public sealed class SquadShade
{
    /// <summary>They differ in brightness, so that color-blind players see it too.</summary>
    private static readonly SquadShade[] all =
    [
        new(null, Effect.Body), // as painted
        new(new Material("Pale armor", Effect.Pale), Effect.PaleBody),
        new(new Material("Deep armor", Effect.Deep), Effect.DeepBody)
    ];

    private static readonly List<Sprite> parts = [];

    private readonly Material? material;

    private SquadShade(Material? material, Effect body) => (this.material, Body) = (material, body);

    public static SquadShade AsPainted => all[0];

    /// <summary>The same shade for a picture without its shadow.</summary>
    public Effect Body { get; }

    /// <summary>The shade that the fewest other squads of this kind wear.</summary>
    internal static SquadShade For(SquadBehaviour squad)
    {
        if (squad.world == null || SquadKind.Find(squad.internalSquadType) == null) return AsPainted;
        var (best, fewest) = (AsPainted, int.MaxValue);
        foreach (var shade in all)
        {
            var wearers = 0;
            foreach (var other in squad.world.GetSquads())
                if (other != squad && other.player == squad.player && other.internalSquadType == squad.internalSquadType && other.Shade == shade) wearers++;
            if (wearers < fewest) (best, fewest) = (shade, wearers);
        }
        return best;
    }

    internal void Dress(SceneObject unit)
    {
        if (unit.Get<StruckFlashBehaviour>() is not { } flash || flash.unlit == material || unit.Child("Model") is not { } model) return;
        flash.unlit = material;
        parts.Clear();
        model.GetAllInChildren(parts, includeInactive: true);
        foreach (var part in parts) part.Material = material;
    }
}
