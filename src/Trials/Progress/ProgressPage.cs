using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>A page of the scene "progress": another side of what the player owns, to look at and to change.</summary>
internal abstract class ProgressPage
{
    public abstract string Title { get; }

    /// <summary>For the scene, which then shows everything anew.</summary>
    public Event Changed { get; } = new();

    protected static GameManager Game => GameManager.GetInstance();

    /// <summary>Once, into an empty area. Places count from its middle.</summary>
    public abstract void Build(RectTransform area);

    public abstract void Refresh();

    /// <summary>What it does is stored, and shown at once.</summary>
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

    /// <summary>Several buttons in a row, of which the chosen one is golden. The answer shows which that is.</summary>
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
