using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>A page of the scene "progress". Each page shows a different part of the player's progress, which can be changed there.</summary>
internal abstract class ProgressPage
{
    public abstract string Title { get; }

    /// <summary>Tells the scene to refresh everything.</summary>
    public Event Changed { get; } = new();

    protected static GameManager Game => GameManager.GetInstance();

    /// <summary>Called once, with an empty area. Positions are relative to its center.</summary>
    public abstract void Build(RectTransform area);

    public abstract void Refresh();

    /// <summary>The result of the action is saved and shown immediately.</summary>
    protected Button AddButton(Component parent, string text, Tone tone, float x, float y, float width, float height, Action act)
    {
        var button = Widgets.Button(parent, text, tone, x, y, width, height);
        button.Clicked.Add(() =>
        {
            act();
            Game.GetSavegames().SaveSavegame();
            Changed.Raise();
        });
        return button;
    }

    /// <summary>Adds a row of buttons, of which the selected one is golden. The returned action updates the selection.</summary>
    protected Action AddChoice<T>(Component parent, IEnumerable<T> choices, float x, float y, float width, Func<T> get, Action<T> set)
    {
        var buttons = new List<(T Choice, Button Button)>();
        foreach (var choice in choices)
        {
            var button = AddButton(parent, $"{choice}", Tone.Blue, x, y, width, 44, () => set(choice));
            button.Disabled.Sprite = Skin.Button(Tone.Gold);
            buttons.Add((choice, button));
            x += width + 6;
        }
        return () => buttons.ForEach(entry => entry.Button.Interactable = !Equals(entry.Choice, get()));
    }
}
