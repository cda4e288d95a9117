using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Unlocks the drop gun, and shows where its button is and a good place for it.</summary>
public sealed class DropgunLesson(TriggerLogicCampaign stage, InappsUIScript powers, Vector2 place)
{
    private const string Card = "power_dropgun";
    private const float LookTime = 1, CardDelay = 2; // seconds
    private const float Margin = 120; // panels cover the edges of the view

    private static readonly Vector2 overButton = new(0, 65), overGround = new(0, 50);

    private TapTutorialScript? mouse;
    private ContextPopupTextScript? turretTooltip;
    private bool powerExecuted;

    public void Begin()
    {
        powers.SetDropgunEnabled(true);
        var button = powers.GetDropgunPower();
        turretTooltip = ContextPopupManager.Instance.ShowNewPowerPopup(inWorld: false, button.Object, overButton, ignoreTimeScale: true);
        button.SetHighlighted(true);
        button.EventPowerPressed.Add(_ => HideTurretTooltip());
        button.EventPowerSelected.Add(() => Work.Call(stage, 0, ShowDeployTurretTooltip)); // with a quick cast, the gun is on its way by then
        button.EventPowerUnselected.Add(HideDeployTurretTooltip);
        button.EventPowerExecuted.Add(OnUsed);
    }

    public void HideTurretTooltip()
    {
        if (turretTooltip != null) turretTooltip.Hide();
        turretTooltip = null;
        powers.GetDropgunPower().SetHighlighted(false);
    }

    private void ShowDeployTurretTooltip()
    {
        if (powerExecuted || !powers.GetDropgunPower().IsSelected) return;
        // Somebody may already be aiming.
        var isSeen = UniqueGameObjects.GetWorldCamera() is { } view && view.View.Grown(-Margin).Contains(place);
        if (!isSeen && UniqueGameObjects.GetScrollManager() is { } camera)
        {
            camera.SetZoomFactor(1, LookTime, block: true, Easing.Linear, delay: 0);
            camera.TweenCameraPosition(place + overGround, round: true, LookTime, Easing.QuadInOut);
        }
        if (mouse == null) mouse = PoolManager.Spawn(Assets.LoadTemplate("hud/TapTutorial")!) is { } o ? o.Get<TapTutorialScript>() : null;
        if (mouse != null) mouse.Show(place);
    }

    private void HideDeployTurretTooltip()
    {
        if (mouse != null && mouse.IsShowing) mouse.Hide();
    }

    private void OnUsed()
    {
        HideDeployTurretTooltip();
        if (!powerExecuted) stage.NotificationsManager!.ShowNotification(Card, CardDelay);
        powerExecuted = true;
    }
}
