using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A round button in the quick menu. The first press explains its action, and the second carries it out.</summary>
public sealed partial class QuickMenuButtonBehaviour : MenuButtonBehaviour
{
    private const float IconScale = 0.85f; // icons are drawn for larger buttons
    private const string OwnPictures = "quickmenu_";
    private const float FadedAlpha = 0.5f;
    private const float Margin = 20;
    private const float PulseSeconds = 0.35f;

    public Sprite backgroundSprite = null!;
    public Sprite mainSprite = null!;

    /// <summary>Pulses while the button is highlighted.</summary>
    public Sprite? highlightSprite;

    /// <summary>Pulses around a button that is waiting for its second press.</summary>
    public Sprite? waitingSprite;

    /// <summary>Shown on actions that the player hasn't used yet.</summary>
    public SceneObject newPanel = null!;

    [NameOf("sound")] public string soundSelectName = "GuiButtonSelectedSound";
    [NameOf("sound")] public string soundNegativeName = "GuiButtonCantSelectSound";

    private readonly BoolMonitor visibleMonitor = new(false);
    private readonly List<BasicSpriteTouchBehaviour> touchAreas = [];
    private AudioHandlerSoundGroup soundSelect = null!, soundNegative = null!;
    private bool waitingConfirmation;
    private bool mainSpriteEnabled = true;
    private Vector2 placeWhenPressed;

    /// <summary>True if there is something left to do, even if the player doesn't have enough energy yet.</summary>
    private bool IsOpen => action.IsVisible() && !action.IsLocked()
        && (action.GetMaxUpgradeLevel() == 0 || action.GetCurrentUpgradeLevel() < action.GetMaxUpgradeLevel());

    /// <summary>Orders go to what is behind the button.</summary>
    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.SELECTION_FINGER_ID || !IsTouchable || !Enabled || !IsOpen) return false;
        placeWhenPressed = Transform.Position.ToVector2();
        return true;
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (Enabled) ExecuteAction(allowConfirmation: true);
    }

    /// <summary>If the view scrolls, the ring may have moved away from the pointer meanwhile.</summary>
    public override void EndTouchOutsideBounds(KelvTouch touch)
    {
        var way = Transform.Position.ToVector2() - placeWhenPressed;
        if (area!.EvaluateTouch(area.theCamera!.ScreenToWorld(touch.position) + way)) EndTouch(touch);
    }

    /// <summary>Handles a press. Keys don't need a second one.</summary>
    public void ExecuteAction(bool allowConfirmation)
    {
        if (!IsOpen) return;
        if (!allowConfirmation || !action.IsConfirmationEnabled())
        {
            if (!waitingConfirmation) quickMenu.ForgetFirstPress(); // of another button
            action.ActionSelected(quickMenu, this);
            Confirm();
        }
        else if (waitingConfirmation) Confirm();
        else
        {
            waitingConfirmation = true;
            soundSelect.Play(Transform);
            quickMenu.ButtonSelected(this);
            action.ActionSelected(quickMenu, this);
            if (!quickMenu.IsShowing()) return; // that was all
            Hide(ref tooltip); // so that it appears again, and asks for the second press
            ShowTooltip();
            RefreshState();
        }
    }

    public override void Unselect()
    {
        waitingConfirmation = false;
        base.Unselect();
        HideTooltips();
    }

    public override void RefreshState()
    {
        backgroundSprite.SetSprite(SpriteCache.Instance.GetSprite(action.GetBackgroundSprite()));
        var isLocked = action.IsLocked();
        ShowMain(isLocked ? action.GetLockedSprite() : waitingConfirmation ? action.GetConfirmationSprite() : action.GetMainSprite());
        ConfigureDisabled(!isLocked && !waitingConfirmation && action.IsDisabled());
        backgroundSprite.Visible = !isLocked && action.IsVisible();
        if (!isLocked) SetColoured(IsColoured());
        Pulse(waitingSprite, waitingConfirmation);
        UpdateHighlighted(Highlighted);
    }

    public override void SetHighlighted(bool highlighted)
    {
        base.SetHighlighted(highlighted);
        UpdateHighlighted(highlighted);
    }

    public override void ShowAsNew(bool isNew)
    {
        if (!isNew || !action.IsLocked()) newPanel.SetActive(isNew);
    }

    public override Bounds GetBounds()
    {
        var bounds = mainSprite.UntrimmedBounds;
        bounds.Size += new Vector3(Margin);
        return bounds;
    }

    public void PlayNegativeSound() => soundNegative.Play(Transform);

    protected override void OnCreate()
    {
        area = Get<BasicSpriteTouchBehaviour>();
        Object.GetAll(touchAreas);
        soundSelect = new AudioHandlerSoundGroup(soundSelectName);
        soundNegative = new AudioHandlerSoundGroup(soundNegativeName);
    }

    protected override void OnEnable()
    {
        if (action == null) return; // the menu is still creating the button
        visibleMonitor.SetCurrentValue(!action.IsVisible()); // so that the first frame applies the real value
        RefreshState();
    }

    protected override void OnStart() => RefreshState();

    protected override void OnPhysicsStep() => RefreshState();

    protected override void OnLateFrame()
    {
        visibleMonitor.Update(action.IsVisible());
        if (visibleMonitor.WasChanged())
        {
            backgroundSprite.Visible = mainSprite.Visible = visibleMonitor.GetCurrentValue();
            foreach (var touchArea in touchAreas) touchArea.Enabled = visibleMonitor.GetCurrentValue(); // clicks there are for the battle
        }
        if (action.IsLocked()) backgroundSprite.Visible = false;
    }

    protected override void OnDisable()
    {
        UpdateHighlighted(false);
        waitingConfirmation = false;
        Pulse(waitingSprite, false);
        newPanel.SetActive(false);
        HideTooltips();
    }

    /// <summary>If the action isn't possible yet, the button keeps waiting, because the player may have enough energy in a moment.</summary>
    private void Confirm()
    {
        if (action.IsDisabled())
        {
            PlayNegativeSound();
            ShowErrorTooltip();
            return;
        }
        soundSelect.Play(Transform);
        waitingConfirmation = false;
        quickMenu.ButtonSelected(null);
        action.ActionConfirmed(quickMenu, this);
        if (action.hideQuickMenuOnConfirm) quickMenu.HideQuickMenu();
        if (action.deselectObjectOnConfirm && UniqueGameObjects.GetGameBackgroundTouch() is { } selection) selection.UnselectObject();
        HideTooltips();
        RefreshState();
    }

    private bool IsColoured() =>
        waitingConfirmation || !action.IsActivationEnabled() && !action.IsDisabled() || action.GetMaxUpgradeLevel() > 0 && action.IsAtMaxUpgradeLevel();

    private void SetColoured(bool coloured)
    {
        if (coloured == mainSpriteEnabled) return;
        SpriteUtilsScript.SetSpriteEnabled(mainSprite, coloured);
        mainSpriteEnabled = coloured;
    }

    private void ConfigureDisabled(bool disabled)
    {
        var name = action.GetDisabledSprite();
        if (name == "") backgroundSprite.Alpha = mainSprite.Alpha = disabled ? FadedAlpha : 1;
        else if (disabled && name is not null) ShowMain(name);
    }

    private void ShowMain(string name)
    {
        mainSprite.SetSprite(SpriteCache.Instance.GetSprite(name));
        var scale = name.StartsWith(OwnPictures, StringComparison.Ordinal) ? 1 : IconScale;
        mainSprite.Scale = new Vector3(scale, scale, 1);
    }

    private void UpdateHighlighted(bool highlighted)
    {
        if (highlightSprite != null) highlightSprite.Scale = action.GetHighlightScale();
        Pulse(highlightSprite, highlighted && !action.IsLocked() && !action.IsDisabled(), faintest: 0);
    }

    private static void Pulse(Sprite? sprite, bool isWanted, float faintest = FadedAlpha)
    {
        if (sprite == null || sprite.Object.ActiveSelf == isWanted) return;
        var light = sprite.Object;
        light.SetActive(isWanted);
        Work.Cancel(light);
        if (isWanted) Tween.Alpha(light, 1, PulseSeconds).From(faintest).PingPong();
    }
}
