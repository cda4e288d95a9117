using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>A row of buttons, one of which is selected.</summary>
public sealed class TabViewScript : Component
{
    public List<SelectableButtonScript> buttons = [];

    [NotAuthored] public int selectedTab;

    public void SelectTab(int index)
    {
        selectedTab = index;
        for (var i = 0; i < buttons.Count; i++) buttons[i].SetSelected(i == index);
    }

    protected override void OnCreate()
    {
        foreach (var button in buttons) button.EventClick.Add(HandleTabClick);
    }

    private void HandleTabClick(SelectableButtonScript button) => SelectTab(buttons.IndexOf(button));
}
