using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// A small text that points at an object until the object is gone. It is hidden and shown with the HUD, and disappears while a button at
/// the same place shows its tooltip. Units behind it can be seen through it.
/// </summary>
[Requires(typeof(CanvasGroup))]
public sealed class ContextPopupTextScript : Component
{
    private const float FadeTime = 0.35f, HudDelay = 0.5f, ArrowTime = 0.25f, ArrowLow = -10, ArrowHigh = -5, ScreenMargin = 6;
    private const float OverUnits = 0.8f, FadeSpeed = 3;
    private const float LongestLine = 280, OneLine = 62; // the second is the height of a box with one line

    private static readonly Vector2 margin = new(44, 42);

    public LocalizedUITextScript description = null!;

    /// <summary>The part that moves and fades.</summary>
    public CanvasGroup dataSquare = null!;
    public SceneObject? arrow;

    /// <summary>The parent of the arrow.</summary>
    public RectTransform? edge;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private CanvasGroup group = null!;
    private WordsPlace words = null!;
    private bool coversUnits, isPlaced;
    private PoolableGameObjectStructReference followingObject;
    private HealthBehaviour? followedHealth;
    private Vector2 offset;
    private bool followingObjectInWorld;
    private GameHudScript? gameHudScript;
    private int fadeTweenId;

    public bool IsShowing { get; private set; }

    /// <summary>True if it stays until the player has done what it says.</summary>
    public bool IsInstruction { get; set; }

    /// <summary>True for words of somebody on the field: they move with the view.</summary>
    public bool IsInWorld => followingObjectInWorld;

    public bool IsShownAt(SceneObject place) => IsShowing && followingObject.Reference == place;

    /// <summary>A long text has several lines, because it would otherwise cover half of the battle.</summary>
    public void SetDescription(string text)
    {
        description.SetText(text);
        var (label, box) = (description.GetText(), RectTransform.Of(dataSquare.Object));
        label.Rect.Width = Math.Min(label.PreferredWidth + 1, LongestLine);
        label.Rect.Height = label.PreferredHeight;
        box.Size = label.Rect.Size + margin;
        box.Pivot = new Vector2(0.5f, OneLine / 2 / box.Height); // it grows upward, away from what it explains
    }

    /// <param name="inWorld">False for an object on the HUD.</param>
    /// <param name="ignoreTimeScale">The arrow also moves during a pause.</param>
    public void Show(SceneObject followed, Vector2 offset, bool inWorld, bool ignoreTimeScale, bool fadeIn)
    {
        if (gameHudScript != null)
        {
            gameHudScript.EventShow.Add(OnHudShown);
            gameHudScript.EventHide.Add(OnHudHidden);
        }
        StopFollowing();
        followingObject.Reference = followed;
        (this.offset, followingObjectInWorld, IsShowing, isPlaced, IsInstruction) = (offset, inWorld, true, false, false);
        followedHealth = followed.Get<HealthBehaviour>();
        if (followedHealth != null) followedHealth.EventDeath.Add(OnFollowedDeath);
        dataSquare.Object.SetActive(true);
        dataSquare.Alpha = 1;
        SetArrowScale(Vector3.One);
        if (fadeIn) FadeIn(0);
        if (!inWorld && gameHudScript is { Exists: true, IsHidden: true }) OnHudHidden(gameHudScript); // it comes with what it points at
        if (arrow != null)
            Tween.MoveLocalY(arrow, ArrowLow, ArrowTime).On(RectTransform.Of(arrow)).From(ArrowHigh).PingPong().Unscaled(ignoreTimeScale);
        Follow();
    }

    /// <summary>Otherwise its middle is at the place, so that it covers what is directly above a button.</summary>
    public void StandOnPlace() => RectTransform.Of(dataSquare.Object).Pivot = new Vector2(0.5f, 0);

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

    /// <summary>Unless somebody else has hidden it by then.</summary>
    public void HideAfter(float seconds) => Work.Call(this, seconds, Hide);

    /// <summary>The arrow no longer moves afterward.</summary>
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

    protected override void OnCreate()
    {
        (group, gameHudScript) = (Get<CanvasGroup>()!, UniqueGameObjects.GetGameHud());
        words = new WordsPlace(dataSquare.Object, staysAbove: true, middle: default);
    }

    protected override void OnDisable() => StopFollowing();

    protected override void OnLateFrame()
    {
        group.Alpha = FindAlpha();
        if (IsShowing) Follow();
    }

    private float FindAlpha()
    {
        if (followingObjectInWorld) return 1;
        if (HotkeyViewElementScript.Explained != null) return 0;
        look.Update(Time.UnscaledDelta);
        if (look.IsReady())
        {
            look.Reset();
            coversUnits = UnitsBehindPanels.IsSomebodyBehind(RectTransform.Of(dataSquare.Object), Vector2.Zero);
        }
        var step = FadeSpeed * Time.UnscaledDelta;
        return group.Alpha + Math.Clamp((coversUnits ? OverUnits : 1) - group.Alpha, -step, step);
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
        var usual = KeepOnScreen(place);
        var shown = followingObjectInWorld ? MakeWay(usual, followed.Transform) : usual;
        dataSquare.Transform.SetPosition2(shown.RoundCoordinates());
        if (edge != null) edge.AnchoredPosition = edge.AnchoredPosition with { X = place.X - shown.X }; // so that the arrow still points at the object
    }

    private Vector2 MakeWay(Vector2 place, Transform speaker)
    {
        var box = RectTransform.Of(dataSquare.Object);
        var now = HudPanels.GetScreenArea(box);
        var usual = Rect.Around(now.Center - box.Transform.Position.ToVector2() + place, now.Size);
        if (isPlaced) words.Update(usual, speaker);
        else words.Choose(usual, speaker);
        isPlaced = true;
        return place + words.Shift;
    }

    /// <summary>Otherwise a long text near the edge would be cut off. If a speaker leaves the screen, his words go with him.</summary>
    private Vector2 KeepOnScreen(Vector2 place)
    {
        var box = RectTransform.Of(dataSquare.Object);
        var half = box.Width / 2 + ScreenMargin;
        var shift = Math.Clamp(place.X, half, Math.Max(half, Screen.Width - half)) - place.X;
        var above = place.Y + box.Height * (1 - box.Pivot.Y) + ScreenMargin - Screen.Height;
        return new Vector2(place.X + Math.Clamp(shift, -half, half), place.Y - Math.Clamp(above, 0, Math.Max(0, offset.Y)));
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
        if (followedHealth != null) followedHealth.EventDeath.Remove(OnFollowedDeath);
        followedHealth = null;
        followingObject.Reference = null;
    }
}
