using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Stages;

// Whom it serves. Turned off, it changes sides, and its paint.
public sealed partial class PeripheralFloorTurretScript
{
    private const int OverlayLayer = 1;

    /// <summary>Whose it is when it is turned on, and when it is turned off.</summary>
    [NameOf("player")] public string activatedPlayer = Players.PLAYER_1, deactivatedPlayer = Players.PLAYER_0;

    /// <summary>Seconds in which the paint changes. Meanwhile it doesn't fight.</summary>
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

    /// <summary>It stays below until somebody turns it on.</summary>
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

    /// <summary>Whether it fights then, its place decides: one that lies below can't be shot.</summary>
    private void EndFade()
    {
        if (fadesToActivated is not { } on) return;
        fadesToActivated = null;
        Work.Cancel(fade);
        if (!targetable.IsAlive()) return; // its ruins have no paint
        animator.GetLayerSprite(OverlayLayer).Alpha = 1;
        animator.SetLayerActive(OverlayLayer, !on);
        SetFighting(IsOpen);
        closeCooldown.Fill();
    }
}
