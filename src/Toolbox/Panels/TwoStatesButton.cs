using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Shows whether something is on. Its owner listens to the button and sets the state.</summary>
public sealed class TwoStatesButton : Component
{
    public const string ActiveState = "Active", InactiveState = "Inactive";

    public NamedImage background = null!, icon = null!;
    [NameOf("sprite")] public string offSprite = "", onSprite = "", iconOffSprite = "", iconOnSprite = "";
    public Button button = null!;

    [Plays(ActiveState, InactiveState)] public StateAnimator animator = null!;

    public TwoStatesOptionalText? optionalText;

    public void SetState(bool active)
    {
        Show(background, active ? onSprite : offSprite);
        Show(icon, active ? iconOnSprite : iconOffSprite);
        if (optionalText != null) optionalText.SetState(active);
        animator.Play(active ? ActiveState : InactiveState);
    }

    private static void Show(NamedImage image, string sprite)
    {
        image.Show(sprite);
        image.Get<Image>()!.SetNativeSize();
    }
}

/// <summary>Describes the state of a <see cref="TwoStatesButton"/> in words.</summary>
public sealed class TwoStatesOptionalText : Component
{
    public LocalizedUITextScript text = null!;
    [NameOf("text")] public string onLocalizationKey = "", offLocalizationKey = "";

    public void SetState(bool active) => text.SetLocalizedKey(active ? onLocalizationKey : offLocalizationKey);
}
