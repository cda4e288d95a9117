using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Finds out whether a panel hides a unit that the player would otherwise see. Empty sites don't count.</summary>
internal static class UnitsBehindPanels
{
    private static readonly List<TargetableBehaviour> units = [];

    /// <summary>The shift moves the panel's area for this check. A boss counts even if otherwise only the player's own units do.</summary>
    public static bool IsSomebodyBehind(RectTransform panel, Vector2 shift, bool onlyOurs = false, HealthBehaviour? boss = null, bool onlyBoss = false,
        bool ownBuildingsCount = true, bool onlyAttackers = false)
    {
        var (world, camera) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetWorldCamera());
        if (world == null || camera == null) return false;
        var covered = HudPanels.GetScreenArea(panel);
        covered = Rect.Around(covered.Center + shift * panel.Transform.WorldScale.ToVector2(), covered.Size);
        var (left, right) = (camera.ScreenToWorld(covered.Position).X, camera.ScreenToWorld(covered.Position + covered.Size).X);
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
        {
            var (middle, half) = (unit.GetPosition().X + unit.bounds.Center.X, unit.bounds.Extents.X);
            if (middle + half < left || middle - half > right) continue; // most are beside the panel, and the rest takes long
            var isBoss = boss != null && unit.health == boss;
            if (!isBoss && (onlyBoss || onlyOurs && unit.playerName != Players.PLAYER_0)) continue;
            if (onlyAttackers && (unit.playerName != Players.PLAYER_1 || unit.targetType != TargetType.Unit)) continue;
            if (!ownBuildingsCount && unit.playerName == Players.PLAYER_0 && unit.targetType == TargetType.Structure) continue;
            if (unit.IsTargetable() && unit.IsSeen && covered.Overlaps(GetScreenArea(unit, camera))) return true;
        }
        return false;
    }

    /// <summary>Appends the part of the screen that each soldier of the player takes.</summary>
    public static void CollectOurs(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorld() is not { } world || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        units.Clear();
        world.CollectPlayerUnits(Players.PLAYER_0, units);
        foreach (var unit in units)
            if (unit.targetType == TargetType.Unit && unit.IsTargetable()) into.Add(GetScreenArea(unit, camera));
    }

    /// <summary>From the unit's feet to its head, or to its health bar if that is shown.</summary>
    public static Rect GetScreenArea(TargetableBehaviour unit, Camera camera)
    {
        var body = TargetableBehaviour.TargetableToBounds(unit);
        var top = body.Max.ToVector2();
        if (unit.Get<BoundsTouchBehaviour>() is { } picture) // may be higher than what shots hit
            top.Y = Math.Max(top.Y, picture is FigureTouchBehaviour figure ? figure.FindTop() : picture.Transform.Position.Y + picture.bounds.Max.Y);
        if (unit.Get<HealthBarOwnerScript>() is { HealthBar: { IsShown: true } bar }) top.Y = Math.Max(top.Y, bar.Transform.Position.Y);
        return camera.WorldToScreen(Rect.Between(body.Min.ToVector2(), top));
    }
}
