using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Hides the health bars that a panel covers in part, because the rest would look as if it belonged to the panel.</summary>
public sealed class CoveredBarsScript : Component
{
    /// <summary>Those that never become transparent.</summary>
    public List<RectTransform> panels = [];

    private readonly Accumulator look = new() { total = 0.1f };
    private readonly List<Rect> areas = [];
    private readonly List<TargetableBehaviour> units = [];

    /// <summary>For the end of the battle, whose window covers everything.</summary>
    public void HideAll()
    {
        Enabled = false;
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
            if (unit.Get<HealthBarOwnerScript>() is { HealthBar: { Exists: true } bar })
                bar.backgroundSprite.Visible = bar.foregroundSprite.Visible = false; // at once, because nothing fades while the battle rests
    }

    protected override void OnLateFrame()
    {
        look.Increase(Time.Delta);
        var (world, camera) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetWorldCamera());
        if (!look.IsFull() || world == null || camera == null) return;
        look.Reset();
        areas.Clear();
        foreach (var panel in panels)
            if (panel.Object.ActiveInScene) areas.Add(HudPanels.GetScreenArea(panel));
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
        {
            if (unit.Get<HealthBarOwnerScript>() is not { HealthBar: { Exists: true } bar } owner) continue;
            var place = owner.Transform.Shown.ToVector2() + owner.lifebarOffset; // a hidden bar isn't moved
            bar.isCovered = !ScreenPlan.IsFree(camera.WorldToScreen(Rect.Around(place, bar.backgroundSprite.LocalBounds.Size.ToVector2())), areas);
        }
    }
}
