using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>
/// A small text that points at something, until that is gone. It comes and goes with the HUD, and makes room while a button there is explained.
/// </summary>
[Requires(typeof(CanvasGroup))]
public sealed class ContextPopupTextScript : Component
{
    private const float FadeTime = 0.35f, HudDelay = 0.5f, ArrowTime = 0.25f, ArrowLow = -10, ArrowHigh = -5, ScreenMargin = 6;

    public LocalizedUITextScript description = null!;

    /// <summary>What is moved, faded and shown.</summary>
    public CanvasGroup dataSquare = null!;
    public SceneObject? arrow;

    /// <summary>The arrow hangs on it.</summary>
    public RectTransform? edge;

    private readonly List<HealthBehaviour> followedHealths = []; // none or one
    private CanvasGroup group = null!; // from its creation on
    private PoolableGameObjectStructReference followingObject;
    private Vector2 offset;
    private bool followingObjectInWorld;
    private GameHudScript? gameHudScript;
    private int fadeTweenId;

    public bool IsShowing { get; private set; }

    public void SetDescription(string text) => description.SetText(text);

    /// <param name="inWorld">Not in the HUD.</param>
    /// <param name="ignoreTimeScale">The arrow moves in a pause, too.</param>
    public void Show(SceneObject followed, Vector2 offset, bool inWorld, bool ignoreTimeScale, bool fadeIn)
    {
        if (gameHudScript != null)
        {
            gameHudScript.EventShow.Add(OnHudShown);
            gameHudScript.EventHide.Add(OnHudHidden);
        }
        StopFollowing();
        followingObject.Reference = followed;
        (this.offset, followingObjectInWorld, IsShowing) = (offset, inWorld, true);
        if (followed.Get<HealthBehaviour>() is { } health)
        {
            followedHealths.Add(health);
            health.EventDeath.Add(OnFollowedDeath);
        }
        dataSquare.Object.SetActive(true);
        dataSquare.Alpha = 1;
        if (fadeIn) FadeIn(0);
        if (arrow != null)
            Tween.MoveLocalY(arrow, ArrowLow, ArrowTime).On(RectTransform.Of(arrow)).From(ArrowHigh).PingPong().Unscaled(ignoreTimeScale);
        Follow();
    }

    public void Hide()
    {
        if (!IsShowing) return;
        IsShowing = false;
        StopFollowing();
        if (gameHudScript != null)
        {
            gameHudScript.EventShow.Remove(OnHudShown);
            gameHudScript.EventHide.Remove(OnHudHidden);
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>It stands still from now on.</summary>
    public void SetArrowPosition(Vector2 place)
    {
        if (arrow == null) return;
        Work.Cancel(arrow);
        RectTransform.Of(arrow).AnchoredPosition = place;
    }

    public void SetArrowScale(Vector3 scale)
    {
        if (arrow != null) arrow.Transform.LocalScale = scale;
    }

    protected override void OnCreate() => (group, gameHudScript) = (Get<CanvasGroup>()!, UniqueGameObjects.GetGameHud());

    protected override void OnDisable() => StopFollowing();

    protected override void OnLateFrame()
    {
        group.Alpha = followingObjectInWorld || HotkeyViewElementScript.MouseOver == null ? 1 : 0;
        if (IsShowing) Follow();
    }

    private void Follow()
    {
        var followed = followingObject.Reference;
        if (followed == null)
        {
            Hide();
            return;
        }
        var place = followed.Transform.Shown.ToVector2();
        if (followingObjectInWorld && UniqueGameObjects.GetWorldCamera() is { } camera) place = camera.WorldToScreen(place);
        place += offset;
        var shown = followingObjectInWorld ? place : KeepOnScreen(place);
        dataSquare.Transform.SetPosition2(shown.RoundCoordinates());
        if (edge != null) edge.AnchoredPosition = edge.AnchoredPosition with { X = place.X - shown.X }; // the arrow still points at the same thing
    }

    /// <summary>A long text beside the edge would be cut off.</summary>
    private Vector2 KeepOnScreen(Vector2 place)
    {
        var half = RectTransform.Of(dataSquare.Object).Width / 2 + ScreenMargin;
        return place with { X = Math.Clamp(place.X, half, Math.Max(half, Screen.Width - half)) };
    }

    private void FadeIn(float delay)
    {
        Work.Cancel(fadeTweenId);
        dataSquare.Alpha = 0;
        fadeTweenId = Tween.Alpha(dataSquare.Object, 1, FadeTime).On(dataSquare).Delay(delay).Unscaled();
    }

    private void OnHudShown(GameHudScript hud) => FadeIn(HudDelay);

    private void OnHudHidden(GameHudScript hud)
    {
        Work.Cancel(fadeTweenId);
        dataSquare.Alpha = 0;
    }

    private void OnFollowedDeath(HealthBehaviour dead) => Hide();

    private void StopFollowing()
    {
        foreach (var health in followedHealths) health.EventDeath.Remove(OnFollowedDeath);
        followedHealths.Clear();
        followingObject.Reference = null;
    }
}
