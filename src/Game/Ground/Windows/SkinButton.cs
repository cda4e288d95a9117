using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Windows;

/// <summary>Gives the button on the same object one of the interface's colors, and plays its sounds.</summary>
[Order(-700)]
[Requires(typeof(Button))]
public sealed class SkinButton : Component
{
    public Tone tone;
    public bool round;
    [NameOf("sound")] public string clickSound = "GuiButtonSelectedSound";

    /// <param name="staysDown">For the selected one of several buttons.</param>
    public void Show(Tone shown, bool staysDown = false)
    {
        tone = shown;
        Widgets.Dress(Get<Button>()!, tone, round, staysDown);
    }

    protected override void OnCreate()
    {
        Show(tone);
        Get<Button>()!.Clicked.Add(Play);
    }

    // Every scene has its own sounds, and this one may be missing.
    private void Play()
    {
        if (SoundMixer.Knows(clickSound)) SoundMixer.Play(clickSound);
    }
}
