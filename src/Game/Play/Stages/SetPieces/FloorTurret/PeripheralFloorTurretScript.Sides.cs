using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

// The turret's two sides. When it is turned off, it changes sides and color.
public sealed partial class PeripheralFloorTurretScript
{
    private const int OverlayLayer = 1;

    /// <summary>The turret's owner while it is on, and while it is off.</summary>
    [NameOf("player")] public string activatedPlayer = Players.PLAYER_1, deactivatedPlayer = Players.PLAYER_0;

    /// <summary>Seconds for the change of color. The turret doesn't fight during this time.</summary>
    public float transitionAnimationTime = 0.3f;

    private Tween fade;
    private bool? fadesToActivated;

    private bool IsFading => fadesToActivated != null;

    public void Activate() => ChangeSides(true);

    public void Deactivate() => ChangeSides(false);

    public void StartActivated()
    {
        targetable.ChangePlayer(activatedPlayer);
        ShowActivated(animate: false);
    }

    /// <summary>The turret stays in the floor until someone turns it on.</summary>
    public void StartDeactivated()
    {
        activated = false;
        targetable.ChangePlayer(deactivatedPlayer);
        ShowDeactivated(animate: false);
    }

    public void ShowActivated(bool animate) => ShowSide(true, animate);

    public void ShowDeactivated(bool animate) => ShowSide(false, animate);

    private void ChangeSides(bool on)
    {
        if (fadesToActivated == on || !targetable.IsAlive()) return;
        EndFade();
        activated = true;
        targetable.ChangePlayer(on ? activatedPlayer : deactivatedPlayer);
        ShowSide(on, animate: true);
    }

    private void ShowSide(bool on, bool animate)
    {
        animator.SetLayerActive(OverlayLayer, animate || !on);
        var paint = animator.GetLayerSprite(OverlayLayer);
        if (!animate)
        {
            paint.Alpha = 1;
            return;
        }
        fadesToActivated = on;
        SetFighting(false);
        fade = Tween.Alpha(paint.Object, on ? 0 : 1, transitionAnimationTime).From(on ? 1 : 0).Ease(Easing.QuadOut).OnComplete(EndFade);
    }

    /// <summary>After the change of color, the turret only fights if it has risen, because it can't be shot while it is in the floor.</summary>
    private void EndFade()
    {
        if (fadesToActivated is not { } on) return;
        fadesToActivated = null;
        Work.Cancel(fade);
        if (!targetable.IsAlive()) return; // its wreck has no color
        animator.GetLayerSprite(OverlayLayer).Alpha = 1;
        animator.SetLayerActive(OverlayLayer, !on);
        SetFighting(IsOpen);
        closeCooldown.Fill();
    }
}
