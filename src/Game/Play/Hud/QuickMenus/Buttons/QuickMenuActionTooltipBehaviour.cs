using System.Globalization;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>A tooltip above its menu, or beside it if it would otherwise leave the screen. Its height depends on its texts.</summary>
public sealed class QuickMenuActionTooltipBehaviour : Component, QuickMenuActionTooltip, Poolable
{
    private const float SideRise = 75; // how far above the menu's center it is when it is beside the menu, if there is room
    private const float ReadingSeconds = 1;
    private const float MoveSeconds = 0.3f;
    private const float ArrowReach = 5.5f; // how far outside the box the arrow's center is
    private const float ArrowRoom = 24; // between the arrow and the box's lower corner

    private static readonly TooltipPosition[][] otherSides =
        [[TooltipPosition.LEFT, TooltipPosition.RIGHT], [TooltipPosition.RIGHT, TooltipPosition.TOP], [TooltipPosition.LEFT, TooltipPosition.TOP]];

    public RectTransform tooltipTransform = null!;
    public LayoutGroup lines = null!;
    public Label? tooltipTitle;
    public Label tooltipDescription = null!;
    public Label? tooltipWarning;
    public Label? tooltipFlavour;
    public Label? tooltipNextStep;

    /// <summary>On the key's badge.</summary>
    public Label? tooltipHotkeyText;

    /// <summary>Points from the box to its menu. The picture points left.</summary>
    public RectTransform arrow = null!;

    /// <summary>The distance from the menu.</summary>
    public float margin = 14;

    public float animationScale = 0.8f;
    public float showAnimationTime = 0.4f;

    private SceneObject? followingObject;
    private Bounds followingObjectBounds;
    private Camera? worldCamera, guiCamera;
    private CameraScrollBehaviour? cameraScrollBehaviour;
    private bool keepsView;
    private bool forceCheckCameraPosition = true; // checked once for each text, not while it follows the menu
    private TooltipPosition tooltipPosition;
    private Action<QuickMenuActionTooltip>? onShowCompleted;

    private RectTransform? HotkeyBadge => tooltipHotkeyText == null ? null : RectTransform.Of(tooltipHotkeyText.Transform.Parent!.Object);

    void QuickMenuActionTooltip.Destroy() => PoolManager.ReturnToPoolOrDestroy(Object);

    public void Show()
    {
        Object.SetActive(true);
        Arrange();
        forceCheckCameraPosition = true;
        Place();
        Work.Cancel(Object);
        tooltipTransform.Transform.LocalScale = new Vector3(animationScale, animationScale, 1);
        Tween.Scale(Object, Vector3.One, showAnimationTime).On(tooltipTransform.Transform).Ease(Easing.BackOut);
        Work.Call(Object, showAnimationTime + ReadingSeconds, Complete);
    }

    public void Show(Action<QuickMenuActionTooltip> onCompleted)
    {
        onShowCompleted = onCompleted;
        Show();
    }

    public void Hide()
    {
        Work.Cancel(Object);
        Object.SetActive(false);
    }

    public void SetTitle(string? text) => SetLine(tooltipTitle, text?.ToUpper(CultureInfo.CurrentCulture));

    public void SetWarning(string? text) => SetLine(tooltipWarning, text);

    public void SetFlavour(string? text) => SetLine(tooltipFlavour, text);

    public void SetNextStep(string? text) => SetLine(tooltipNextStep, text);

    public void SetHotkey(string? key)
    {
        if (tooltipHotkeyText == null) return;
        tooltipHotkeyText.Transform.Parent!.Object.SetActive(!string.IsNullOrEmpty(key));
        tooltipHotkeyText.Text = key ?? "";
    }

    public void SetDescription(string? text)
    {
        if (!string.IsNullOrEmpty(text)) tooltipDescription.SetLocalizedText(text);
    }

    public void KeepView() => keepsView = true;

    public void SetFollowingObject(SceneObject followingObject, Bounds bounds) =>
        (this.followingObject, followingObjectBounds) = (followingObject, bounds);

    public void OnSpawned() => Forget();

    public void OnPooled() => Forget();

    protected override void OnCreate()
    {
        (worldCamera, guiCamera) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        cameraScrollBehaviour = UniqueGameObjects.GetScrollManager();
    }

    protected override void OnLateFrame() => Place();

    protected override void OnDisable()
    {
        tooltipPosition = TooltipPosition.TOP;
        onShowCompleted = null;
        Work.Cancel(Object);
    }

    private static void SetLine(Label? label, string? text)
    {
        if (label == null) return;
        label.Object.SetActive(!string.IsNullOrEmpty(text));
        if (!string.IsNullOrEmpty(text)) label.SetLocalizedText(text);
    }

    private void Forget()
    {
        (followingObject, keepsView) = (null, false);
        SetTitle(null);
        SetWarning(null);
        SetFlavour(null);
        SetNextStep(null);
        SetHotkey(null);
        tooltipDescription.Text = "";
    }

    private void Complete() => onShowCompleted?.Invoke(this);

    /// <summary>The box is as high as its lines. The first one leaves room for the key.</summary>
    private void Arrange()
    {
        var (block, key) = (RectTransform.Of(lines.Object), HotkeyBadge);
        var first = tooltipTitle is { Object.ActiveSelf: true } title ? title : tooltipDescription;
        tooltipDescription.Rect.Width = block.Width - lines.Padding.X - lines.Padding.Z;
        first.Rect.Width = tooltipDescription.Rect.Width - (key is { Object.ActiveSelf: true } ? key.Width : 0);
        lines.Arrange();
        tooltipTransform.Height = block.Height;
    }

    private void Place()
    {
        if (followingObject == null || guiCamera == null) return;
        if (forceCheckCameraPosition) ChooseSide();
        var place = PlaceAt(tooltipPosition);
        tooltipTransform.AnchoredPosition = new Vector2(MathF.Round(place.X), MathF.Round(place.Y));
        var (edge, angle) = tooltipPosition switch
        {
            TooltipPosition.LEFT => (new Vector2(1, 0.5f), 180f),
            TooltipPosition.RIGHT => (new Vector2(0, 0.5f), 0f),
            _ => (new Vector2(0.5f, 0), 90f),
        };
        arrow.AnchorMin = arrow.AnchorMax = edge;
        arrow.AnchoredPosition = (edge - new Vector2(0.5f)) * 2 * ArrowReach;
        if (tooltipPosition != TooltipPosition.TOP)
        {
            var rise = place.Y - guiCamera.WorldToScreen(followingObject.Transform.Position.ToVector2()).Y;
            arrow.AnchoredPosition -= new Vector2(0, Math.Clamp(rise, 0, Math.Max(tooltipTransform.Height / 2 - ArrowRoom, 0)));
        }
        arrow.Transform.LocalAngle = angle;
    }

    /// <summary>The view is moved slightly if that lets the box stay above its menu.</summary>
    private void ChooseSide()
    {
        forceCheckCameraPosition = false;
        if (Fits(tooltipPosition) || !keepsView && MoveCamera()) return;
        foreach (var side in otherSides[(int)tooltipPosition])
        {
            if (!Fits(side)) continue;
            tooltipPosition = side;
            return;
        }
    }

    /// <summary>False at the edge of the battlefield.</summary>
    private bool MoveCamera()
    {
        if (worldCamera == null || cameraScrollBehaviour == null) return false;
        var (view, screen) = (worldCamera.View, worldCamera.TargetResolution);
        var place = worldCamera.ScreenToWorld(PlaceAt(tooltipPosition));
        var shift = Utils.CalculateCameraAdjustVector(view.Center, view.Size, place, tooltipTransform.Size / screen * view.Size);
        if (!cameraScrollBehaviour.CheckPositionWithCameraBounds(view.Center + shift)) return false;
        cameraScrollBehaviour.TweenCameraPosition(view.Center + shift, round: true, MoveSeconds, Easing.QuadOut);
        return true;
    }

    /// <summary>The center of the box on that side, in screen coordinates.</summary>
    private Vector2 PlaceAt(TooltipPosition side)
    {
        var menu = followingObjectBounds;
        var half = tooltipTransform.Size / 2 + new Vector2(margin);
        var offset = side switch
        {
            TooltipPosition.LEFT => new Vector2(menu.Min.X - half.X, SideRise),
            TooltipPosition.RIGHT => new Vector2(menu.Max.X + half.X, SideRise),
            _ => new Vector2(menu.Center.X, menu.Max.Y + half.Y),
        };
        var place = guiCamera!.WorldToScreen(followingObject!.Transform.Position.ToVector2() + offset);
        if (side != TooltipPosition.TOP) place.Y = Math.Min(place.Y, MathF.Floor(Screen.Height - tooltipTransform.Height / 2)); // it will be rounded
        return place;
    }

    private bool Fits(TooltipPosition side)
    {
        var place = PlaceAt(side);
        var half = tooltipTransform.Size / 2;
        return place.X >= half.X && place.Y >= half.Y && place.X + half.X <= Screen.Width && place.Y + half.Y <= Screen.Height;
    }
}
