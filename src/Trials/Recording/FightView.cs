using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Keeps the camera on the fight, as a player would: what is heard depends on what is seen.</summary>
internal sealed class FightView
{
    private const double LookAgain = 1; // seconds
    private const float GlideSeconds = 0.5f;

    private double next;

    /// <summary>After each frame. Films have the camera for themselves.</summary>
    public void Follow()
    {
        if (Time.Now < next || TriggerLogic.Current is not { InCinematicMode: false }) return;
        next = Time.Now + LookAgain;
        var (camera, view) = (UniqueGameObjects.GetScrollManager(), UniqueGameObjects.GetWorldCamera());
        if (camera == null || view == null || camera.IsBlocked || FindFight() is not { } fight) return;
        var away = Vector2.Abs(fight - view.View.Center) / view.View.Size;
        if (away.X > 0.25f || away.Y > 0.25f) camera.TweenCameraPosition(fight, round: true, GlideSeconds, Easing.QuadOut);
    }

    /// <summary>The own unit that is nearest to an enemy.</summary>
    private static Vector2? FindFight()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var enemies = world.GetPlayerUnits(Players.PLAYER_1).FindAll(static enemy => enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object));
        Vector2? fight = null;
        var nearest = float.MaxValue;
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0))
        {
            var place = unit.GetPosition();
            var distance = enemies.Select(enemy => Vector2.Distance(place, enemy.GetPosition())).DefaultIfEmpty(float.MaxValue / 2).Min();
            if (distance >= nearest) continue;
            (fight, nearest) = (place, distance);
        }
        return fight;
    }
}
