using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Stages;

/// <summary>
/// Where the hero is all that the player has, the view follows him when he walks out of it. Whoever has scrolled away from him is left alone.
/// </summary>
public sealed class ViewGoesAlong : Component
{
    private const float Duration = 0.8f; // seconds

    private bool wasSeen;
    private Vector2 place; // of the view

    protected override void OnFrame()
    {
        if (UniqueGameObjects.GetScrollManager() is not { IsBlocked: false } view) return;
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player || player.GetMainHeroSquad() is not { Exists: true } squad) return;
        if (squad.GetHeroUnit() is not { Exists: true } hero) return;
        var isSeen = view.IsInsideCamera(hero.Transform.Position);
        if (wasSeen && !isSeen && view.LastCameraPosition == place) view.CenterOn(hero.Transform.Position.ToVector2(), Duration, block: false);
        (wasSeen, place) = (isSeen, view.LastCameraPosition);
    }
}
