using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Ends a hero's power that is in use.</summary>
public sealed class HeroPortraitPowerSubButtonScript : Component
{
    [Plays("Open", "Close")] public StateAnimator animator = null!;
    public Image icon = null!;
    public CanvasGroup canvasGroup = null!;
    public Button button = null!;

    private HeroPower? heroSkill;
    private SpriteHandle spriteOn, spriteOff;

    public Event EventButtonPressed { get; } = new();

    public bool IsVisible { get; private set; }

    /// <summary>False while the power is starting.</summary>
    public bool ReadyToClick { get; private set; }

    public void SetHeroSkill(HeroPower power) => heroSkill = power;

    public void Configure(SpriteHandle sprite, SpriteHandle spriteWhileActivating)
    {
        (spriteOn, spriteOff) = (sprite, spriteWhileActivating);
        icon.Sprite = sprite;
    }

    public void Show()
    {
        IsVisible = true;
        canvasGroup.SetShown(true);
        animator.Play("Open");
    }

    public void Hide()
    {
        IsVisible = false;
        canvasGroup.BlocksPointer = false; // the button below it can be pressed immediately
        animator.Play("Close");
    }

    public void OnButtonPressed()
    {
        if (ReadyToClick) EventButtonPressed.Raise();
    }

    protected override void OnCreate()
    {
        button.Clicked.Add(OnButtonPressed);
        canvasGroup.SetShown(false);
    }

    protected override void OnLateFrame()
    {
        if (!Exists(heroSkill)) return;
        ReadyToClick = !heroSkill.IsActivating;
        if (spriteOn.IsSet && spriteOff.IsSet) icon.Sprite = ReadyToClick ? spriteOn : spriteOff;
    }
}
