using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Lets the view go so far beyond the ground that no panel has to cover anything that the player captures or attacks. While the HUD is
/// hidden, nothing is covered.
/// </summary>
[Requires(typeof(GameHudScript))]
public sealed class RoomForPanelsScript : Component
{
    /// <summary>The height of the panels at the lower edge: the hero and the powers.</summary>
    public float below = 145;

    /// <summary>The height of those at the upper edge: energy, and a list of two goals.</summary>
    public float above = 205;

    private readonly Cooldown look = new() { cooldown = 1 }; // things can also appear later
    private readonly List<CapturableScript> areas = [];
    private readonly List<TargetableBehaviour> units = [];
    private GameHudScript hud = null!;
    private float lowest = float.PositiveInfinity, highest = float.NegativeInfinity;

    protected override void OnCreate()
    {
        hud = Get<GameHudScript>()!;
        hud.EventShow.Add(_ => MakeRoom());
        hud.EventHide.Add(_ => MakeRoom());
    }

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (!look.IsReady()) return;
        look.Reset();
        LookAround();
        MakeRoom();
    }

    private void MakeRoom()
    {
        if (UniqueGameObjects.GetScrollManager() is not { } view) return;
        if (hud.IsHidden || lowest > highest) view.NeedNoRoomForPanels();
        else
        {
            var scale = Transform.WorldScale.Y / Screen.Height;
            view.MakeRoomForPanels(lowest, highest, below * scale, above * scale);
        }
    }

    /// <summary>What is gone still counts, so that the view doesn't jump.</summary>
    private void LookAround()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        var ground = world.GetWorldBounds();
        areas.Clear();
        SceneObject.FindAll(areas);
        foreach (var area in areas) Include(ground, Utils.BoundsFromRange(area.Transform.Position.ToVector2(), area.range));
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
            if (unit.targetType == TargetType.Structure) Include(ground, TargetableBehaviour.TargetableToBounds(unit));
    }

    private void Include(Bounds ground, Bounds thing)
    {
        if (!ground.Contains(thing.Center with { Z = ground.Center.Z })) return;
        (lowest, highest) = (Math.Min(lowest, thing.Min.Y), Math.Max(highest, thing.Max.Y));
    }
}
