using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A button with a second appearance for its selected state. Its owner selects it and plays the sounds.</summary>
[Requires(typeof(Button))]
public class SelectableButtonScript : Component
{
    public Image defaultImage = null!, selectedImage = null!;
    [NameOf("sound")] public string soundSelectedName = "", soundUnselectedName = "", soundBoughtName = "";

    private bool selected;

    public Event<SelectableButtonScript> EventClick { get; } = new();

    public IAudiable SoundSelected { get; private set; } = new NullAudiable();
    public IAudiable SoundUnselected { get; private set; } = new NullAudiable();
    public IAudiable SoundBought { get; private set; } = new NullAudiable();

    public virtual void Select() => Show(true);

    public virtual void Unselect() => Show(false);

    public virtual bool IsSelected() => selected;

    public void SetSelected(bool isSelected)
    {
        if (isSelected) Select();
        else Unselect();
    }

    protected override void OnCreate()
    {
        Get<Button>()!.Clicked.Add(() => EventClick.Raise(this));
        SoundSelected = new AudioHandlerSoundGroup(soundSelectedName);
        SoundUnselected = new AudioHandlerSoundGroup(soundUnselectedName);
        SoundBought = new AudioHandlerSoundGroup(soundBoughtName);
    }

    /// <summary>Doesn't change the default image.</summary>
    protected void ShowSelected(bool isSelected)
    {
        selected = isSelected;
        selectedImage.Object.SetActive(isSelected);
    }

    private void Show(bool isSelected)
    {
        ShowSelected(isSelected);
        defaultImage.Object.SetActive(!isSelected);
    }
}
