using Quellmarch.Army;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// A squad that the player has from the beginning: an entry in a story's settings. It is there immediately unless the entry says otherwise.
/// </summary>
public sealed class FirstSquad
{
    /// <summary>Used instead of a squad's name for the hero that the stage is played with. He is already on the field.</summary>
    public const string Hero = "Hero";

    /// <summary>The name of the squad's template.</summary>
    public string squad = "";
    public SceneObject at = null!;

    /// <summary>Seconds until the squad falls from orbit, or until it is beamed in.</summary>
    public float? lands, appears;

    /// <summary>Where the squad walks after it has appeared.</summary>
    public SceneObject? to;

    public void Bring(ArmyPlayerController player)
    {
        if (at == null)
        {
            Log.Error($"There is no place for \"{squad}\"; that of the hero is gone when he stands there");
            return;
        }
        if (squad == Hero)
        {
            if (player.GetMainHeroSquad() is { Exists: true } hero) player.LaunchDropship(hero, lands ?? 0, at.Transform.Position);
        }
        else if (appears > 0) Work.Call(player, appears.Value, Spawn, player);
        else Spawn(player);
    }

    private void Spawn(ArmyPlayerController player)
    {
        var (from, goal) = (at.Transform.Position.ToVector2(), to == null ? at : to);
        var spawned = GenericLogic.SpawnSquad(squad, from, goal.Transform.Position.ToVector2(), doTeleportAnimation: appears != null);
        if (spawned != null && lands != null) player.LaunchDropship(spawned, lands.Value);
    }
}
