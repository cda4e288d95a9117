using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The button of one of the hero's powers.</summary>
public class HeroPortraitUIPowerScript : Component
{
    public Image icon = null!;

    /// <summary>Shows how much is left of a power in use.</summary>
    public Image cooldownActive = null!;

    /// <summary>A shade over the missing part of the charge.</summary>
    public Image cooldownDisabled = null!;

    /// <summary>Closed while the power isn't available at all.</summary>
    public Image door = null!;

    [Plays("Opening", "Closing")] public StateAnimator? doorAnimator;
    public Image? highlight;
    public HeroPortraitPowerSubButtonScript? subButtonScript;
    public Button button = null!;

    [NameOf("sound")] public string soundSelectName = "GuiButtonSelectedSound";
    [NameOf("sound")] public string soundNegativeName = "GuiButtonCantSelectSound";
    [NameOf("sound")] public string soundReadyName = "GuiPowerSpecialReady";

    private readonly Accumulator look = new() { total = 0.25f }; // some powers search for a target to know their obstacle
    private AudioHandlerSoundGroup soundSelect = null!, soundNegative = null!, soundReady = null!;

    private SpriteHandle iconOn, iconOff, iconActive;
    private HeroPower? heroSkill;
    private HotkeyViewElementScript? sign;
    private float shownCharge = 1;
    private bool closed;
    private bool disabled; // true while the sub-button replaces this one

    /// <summary>Also raised when the press had no effect.</summary>
    public Event<HeroPortraitUIPowerScript> EventPowerPressed { get; } = new();

    /// <summary>Uses the hero's power with this index. If there is none, the button stays empty.</summary>
    public virtual void SetHeroSkill(SceneObject hero, int index, HeroPortraitPowerData data)
    {
        var powers = new List<HeroPower>();
        hero.GetAll(powers);
        if (index >= powers.Count) return;
        heroSkill = powers[index];
        LoadIcons(data);
        sign = Get<HotkeyViewElementScript>();
        if (sign != null) (sign.titleKey, sign.descriptionKey) = HeroPowerTexts.Of(hero, index);
        if (subButtonScript != null) subButtonScript.SetHeroSkill(heroSkill);
    }

    public bool CanInvoke() => Exists(heroSkill) && heroSkill.CanInvoke() && !closed && !disabled;

    public virtual void OnButtonPressed()
    {
        if (!CanInvoke())
        {
            soundNegative.Play(Transform);
            if (!closed && Exists(heroSkill)) ShowObstacle(heroSkill.Obstacle); // the last look may be older than the obstacle
            if (sign != null) sign.Refuse();
            return;
        }
        if (heroSkill!.InvokeSpecial(Vector2.Zero)) soundSelect.Play(Transform);
        if (sign != null)
        {
            sign.obstacleKey = "";
            sign.EndRefusal();
        }
        EventPowerPressed.Raise(this);
    }

    /// <summary>Its key presses whichever of the two buttons is there.</summary>
    public void OnKeyPressed()
    {
        if (disabled) subButtonScript!.OnButtonPressed();
        else OnButtonPressed();
    }

    public virtual void Close() => SetClosed(true);

    public virtual void Open() => SetClosed(false);

    /// <summary>Closes it for players who have yet to get it.</summary>
    public void Postpone()
    {
        Close();
        Get<HotkeyViewElementScript>()?.obstacleKey = LockReasons.NotYet;
    }

    public virtual void SetHighlighted(bool highlighted) => highlight.SetPulsing(highlighted);

    protected override void OnCreate()
    {
        soundSelect = new AudioHandlerSoundGroup(soundSelectName);
        soundNegative = new AudioHandlerSoundGroup(soundNegativeName);
        soundReady = new AudioHandlerSoundGroup(soundReadyName);
        button.Clicked.Add(OnButtonPressed);
        if (subButtonScript != null) subButtonScript.EventButtonPressed.Add(OnSubButtonPressed);
    }

    protected override void OnLateFrame()
    {
        if (!Exists(heroSkill)) return;
        ShowIcon();
        var (isInUse, charge) = (heroSkill.IsBeingUsed, heroSkill.CurrentCharge);
        cooldownActive.Enabled = !closed && isInUse;
        cooldownDisabled.Enabled = !closed && !isInUse && !heroSkill.IsCharged;
        if (!closed && look.IsDue(Time.UnscaledDelta)) ShowObstacle(heroSkill.Obstacle);
        (cooldownActive.FillAmount, cooldownDisabled.FillAmount) = (charge, 1 - charge);
        if (shownCharge < 1 && charge >= 1 && BattleNotices.CanPlayerAct) soundReady.Play();
        shownCharge = charge;
    }

    private void LoadIcons(HeroPortraitPowerData data)
    {
        (iconOn, iconOff, iconActive) = (NamedImage.Find(data.spriteEnabled), NamedImage.Find(data.spriteDisabled), NamedImage.Find(data.spriteActive));
        var iconInactive = NamedImage.Find(data.spriteInactive);
        if (subButtonScript != null && iconActive.IsSet && iconInactive.IsSet) subButtonScript.Configure(iconActive, iconInactive);
        icon.Sprite = iconOn;
    }

    /// <summary>A power that can be ended has a separate button for that.</summary>
    private void ShowIcon()
    {
        var canInvoke = heroSkill!.CanInvoke();
        var isActive = canInvoke && heroSkill.IsBeingUsed && iconActive.IsSet;
        var isReplaced = isActive && subButtonScript != null && heroSkill.IsToggableAndUnloads;
        icon.Sprite = !canInvoke || isReplaced ? iconOff : isActive ? iconActive : iconOn;
        icon.Greyed = !canInvoke && !heroSkill.IsBeingUsed; // until the last moment of its charge
        if (subButtonScript == null || subButtonScript.IsVisible == isReplaced) return;
        disabled = isReplaced;
        if (isReplaced) subButtonScript.Show();
        else subButtonScript.Hide();
    }

    private void OnSubButtonPressed()
    {
        disabled = false;
        OnButtonPressed();
    }

    /// <summary>Some powers can also be used without an enemy, and then only the tooltip warns.</summary>
    private void ShowObstacle(string key)
    {
        if (sign == null) return;
        var canInvoke = heroSkill!.CanInvoke();
        if (canInvoke && sign.IsRefused)
        {
            if (sign.obstacleKey is HeroPowerBehaviour.OneAtATime or InvokeHeroPowerScript.NotLanded or LockReasons.NotNow) return; // let the player read it
            sign.EndRefusal(); // it is charged by now, and what it only warns of isn't why it was refused
        }
        if (key.Length == 0 && !canInvoke && !heroSkill.IsBeingUsed) key = heroSkill.IsCharged ? LockReasons.NotNow : Refusals.NotCharged;
        sign.obstacleKey = key;
    }

    private void SetClosed(bool closed)
    {
        if (this.closed == closed) return;
        this.closed = closed;
        door.SetShut(doorAnimator, closed);
    }
}
