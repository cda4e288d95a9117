using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The button of one of the player's powers. A press arms it, the next press on the ground casts it there.</summary>
public class PowerViewScript : Component
{
    private const int Unlimited = -1;

    public InappsUICooldownScript? cooldownScript;
    public Image icon = null!;

    /// <summary>Shut while the power can't be had.</summary>
    public Image door = null!;

    public StateAnimator? doorAnimator;
    public Image selectedImage = null!;
    public Image? highlight;

    /// <summary>How many uses are left, on its badge.</summary>
    public Label? countLabel;

    /// <summary>The door shuts for good behind the last use.</summary>
    public bool closeOnConsumed;

    public Button button = null!;
    [NameOf("sound")] public string soundSelectName = "GuiButtonSelectedSound";
    [NameOf("sound")] public string soundNegativeName = "GuiButtonCantSelectSound";

    protected AudioHandlerSoundGroup soundSelect = null!, soundNegative = null!; // from its creation on

    private SpriteHandle iconOn, iconOff;
    private PowerController? power;
    private string powerKey = "";
    private int count;
    private bool closed, isEquipped, wantsOpen;
    private bool isDisabled; // cools down, or no use is left

    public Event<PowerViewScript> EventPowerPressed { get; } = new();
    public Event<PowerViewScript> EventPowerSelected { get; } = new();
    public Event<PowerViewScript> EventPowerUnselected { get; } = new();
    public Event<PowerViewScript> EventPowerExecuted { get; } = new();

    /// <summary>It can't be cast there.</summary>
    public Event<Vector2> EventPowerRefused { get; } = new();

    /// <summary>Armed.</summary>
    public bool IsSelected { get; private set; }

    private bool IsUsedUp => closeOnConsumed && count == 0;

    public PowerController? GetPower() => power;

    public string GetPowerKey() => powerKey;

    /// <summary>Without a count it can be used for ever.</summary>
    public void Equip(InappConfigurationData data, PowerController power, int count = Unlimited)
    {
        (iconOn, iconOff) = (NamedImage.Find(data.spriteEnabled), NamedImage.Find(data.spriteDisabled));
        (this.power, powerKey, isEquipped, this.count) = (power, data.inappConfigurationKey, true, count);
        icon.Sprite = iconOn;
        ShowCount();
        door.Object.SetActive(count == 0);
        selectedImage.Object.SetActive(IsSelected);
        if (cooldownScript != null) cooldownScript.SetAccumulator(power.Cooldown);
    }

    /// <summary>Every press is refused from now on.</summary>
    public void Unequip() => isEquipped = false;

    public void IncreaseCount(int uses)
    {
        count += uses;
        ShowCount();
    }

    public bool CanUsePower() => isEquipped && !IsUsedUp && !isDisabled;

    public virtual bool CheckClosedOrCantUse(bool playSound) => !CanUsePower() || closed;

    public virtual void Close()
    {
        if (!isEquipped) return;
        (closed, wantsOpen) = (true, false);
        door.Object.SetActive(true);
        if (doorAnimator != null) doorAnimator.Play("Closing", 0);
    }

    /// <summary>As soon as it is ready. A power that is used up stays shut.</summary>
    public virtual void Open() => wantsOpen = isEquipped && !IsUsedUp;

    public void OnButtonPressed()
    {
        if (IsSelected) Unselect();
        else if (!CheckClosedOrCantUse(true)) Select();
        else return;
        EventPowerPressed.Raise(this);
    }

    public void Unselect()
    {
        if (!IsSelected) return;
        SetSelected(false);
        EventPowerUnselected.Raise(this);
    }

    /// <summary>Casts the armed power; where that isn't possible, it stays armed.</summary>
    public void InvokePower(Vector2 position)
    {
        if (!isEquipped || !IsSelected) return;
        if (!power!.CanBeCastOnNonWalkableTerrain)
            position = NavMesh2dUtils.AdjustsPositionToWorld(position, NavMesh2dUtils.NAV_POWERS_ADJUST_DEFAULT_DISTANCE, NavMeshAreaMasks.Walkable);
        if (!CheckCanInvoke(position)) return;
        if (count > 0) count--;
        ShowCount();
        OnPowerExecuted();
        power.InvokeSpecial(position);
        if (power.UnselectOnInvoke || count <= 0) Unselect();
        if (IsUsedUp) Close();
    }

    /// <summary>A refusal is seen and heard.</summary>
    public bool CheckCanInvoke(Vector2 position)
    {
        if (power!.CanInvoke(position)) return true;
        EventPowerRefused.Raise(position);
        soundNegative.Play(Transform);
        return false;
    }

    public void SetHighlighted(bool highlighted) => highlight.SetPulsing(highlighted);

    protected virtual void OnPowerExecuted() => EventPowerExecuted.Raise(this);

    protected virtual void OnPowerReady() { }

    protected override void OnCreate()
    {
        soundSelect = new AudioHandlerSoundGroup(soundSelectName);
        soundNegative = new AudioHandlerSoundGroup(soundNegativeName);
        button.Clicked.Add(OnButtonPressed);
    }

    protected override void OnLateFrame()
    {
        if (power == null) return;
        power.Update(Time.Delta);
        var wasDisabled = isDisabled;
        isDisabled = !power.IsReady() || count == 0;
        icon.Sprite = isDisabled && (power.Cooldown.IsFull() || cooldownScript == null) ? iconOff : iconOn; // the dial darkens what cools down
        if (wasDisabled && !isDisabled) OnPowerReady();
        if (wantsOpen && !isDisabled) OpenDoor();
    }

    private void Select()
    {
        SetSelected(true);
        soundSelect.Play(Transform);
        EventPowerSelected.Raise(this);
    }

    private void SetSelected(bool selected)
    {
        IsSelected = selected;
        selectedImage.Object.SetActive(selected);
    }

    private void OpenDoor()
    {
        wantsOpen = false;
        if (!closed) return;
        closed = false;
        if (doorAnimator != null) doorAnimator.Play("Opening", 0);
        else door.Object.SetActive(false);
    }

    private void ShowCount()
    {
        if (countLabel == null) return;
        countLabel.Transform.Parent!.Object.SetActive(count != Unlimited);
        countLabel.SetLocalizedText($"{count}");
    }
}
