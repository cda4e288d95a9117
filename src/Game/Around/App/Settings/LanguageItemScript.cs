using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>A language that can be selected, written in the language itself.</summary>
public sealed class LanguageItemScript : Component
{
    private const float DisabledAlpha = 0.3f;

    public LocalizedUITextScript nameText = null!;

    /// <summary>Visible while the language is selected.</summary>
    public Image selector = null!;

    public Button button = null!;
    public SkinButton skin = null!;

    public Event<LanguageItemScript> EventOnSelected { get; } = new();

    public LanguageItemInfo Info { get; private set; } = new();

    public bool IsSelected => selector.Object.ActiveInScene;

    public void Init(LanguageItemInfo info)
    {
        Info = info;
        nameText.SetText(info.name);
        button.Interactable = !info.disabled;
        if (info.disabled) nameText.GetText().Alpha = DisabledAlpha;
        Unselect();
    }

    public void Select()
    {
        Mark(true);
        EventOnSelected.Raise(this);
    }

    public void Unselect() => Mark(false);

    protected override void OnCreate() => button.Clicked.Add(Select);

    private void Mark(bool isSelected)
    {
        selector.Object.SetActive(isSelected);
        skin.Show(isSelected ? Tone.Gold : Tone.Blue, staysDown: isSelected);
    }
}
