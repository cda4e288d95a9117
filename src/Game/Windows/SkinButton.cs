using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Windows;

/// <summary>Dresses the button beside it in one of the interface's colors, and lets it be heard.</summary>
[Order(-700)]
[Requires(typeof(Button))]
public sealed class SkinButton : Component
{
    public Tone tone;
    public bool round;
    [NameOf("sound")] public string clickSound = "GuiButtonSelectedSound";

    /// <param name="staysDown">For the chosen one of several.</param>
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

    // A scene brings its own sounds, and may lack this one.
    private void Play()
    {
        if (SoundMixer.Knows(clickSound)) SoundMixer.Play(clickSound);
    }
}
