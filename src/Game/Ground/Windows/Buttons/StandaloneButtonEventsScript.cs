using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Windows;

/// <summary>Reports when the pointer enters or leaves the button on the same object, and plays the sounds of a usable button.</summary>
public sealed class StandaloneButtonEventsScript : Component, IPointerHover
{
    [NameOf("sound")] public string highlightedSoundName = "GuiButtonHighlightedSound";

    private Button? button;

    public Event<StandaloneButtonEventsScript> EventOnPointerEnter { get; } = new();
    public Event<StandaloneButtonEventsScript> EventOnPointerExit { get; } = new();

    /// <summary>Whether the button can be used.</summary>
    public bool IsActive() => IsActiveAndEnabled && button != null && button.Works;

    void IPointerHover.OnPointerEnter(PointerEvent pointer)
    {
        if (IsActive() && SoundMixer.Knows(highlightedSoundName)) SoundMixer.Play(highlightedSoundName);
        EventOnPointerEnter.Raise(this);
    }

    void IPointerHover.OnPointerExit(PointerEvent pointer) => EventOnPointerExit.Raise(this);

    protected override void OnCreate() => button = Get<Button>();
}
