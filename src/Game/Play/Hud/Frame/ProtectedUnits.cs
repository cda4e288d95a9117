using Quellmarch.Battlefield;
using Quellmarch.Engine.Drawing;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Those whose death loses the battle, such as someone that the player escorts. Buildings don't count: they are always at the same place.</summary>
internal static class ProtectedUnits
{
    /// <summary>Appends the part of the screen that each of them takes, with its health bar.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign campaign || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        foreach (var health in campaign.AlarmedHealths)
            if (health.Get<TargetableBehaviour>() is { targetType: TargetType.Unit } unit && unit.IsTargetable())
                into.Add(UnitsBehindPanels.GetScreenArea(unit, camera));
    }
}
