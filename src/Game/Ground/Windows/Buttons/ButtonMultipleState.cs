using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Each click switches to the next state, and from the last one back to the first.</summary>
public sealed class ButtonMultipleState : Component
{
    /// <summary>If null, the button on the same object is used.</summary>
    public Button? button;

    public LocalizedUITextScript? buttonText;

    /// <summary>Shows the current state as a filled bar.</summary>
    public Image? sliderFill;

    public List<ButtonStateInfo> states = [];

    private int selectedStateIndex = -1;

    public Event<ButtonStateInfo> EventOnStateChanged { get; } = new();

    public int SelectedStateIndex
    {
        get => selectedStateIndex;
        set
        {
            if (value != selectedStateIndex) ChangeStateTo(value);
        }
    }

    public void ConfigureStates(List<ButtonStateInfo> configured)
    {
        states = configured;
        ChangeStateTo(0);
    }

    public void ChangeStateTo(int index)
    {
        selectedStateIndex = index;
        if (buttonText != null) buttonText.SetLocalizedKey(states[index].localizationKey);
        if (sliderFill != null) sliderFill.FillAmount = (index + 1f) / states.Count;
        EventOnStateChanged.Raise(states[index]);
    }

    protected override void OnCreate()
    {
        if (button == null) button = Get<Button>();
        button!.Clicked.Add(OnButtonClick);
    }

    private void OnButtonClick()
    {
        if (states.Count > 0) SelectedStateIndex = (selectedStateIndex + 1) % states.Count;
    }
}

public sealed class ButtonStateInfo
{
    public string id = "";
    [NameOf("text")] public string localizationKey = "";
}
