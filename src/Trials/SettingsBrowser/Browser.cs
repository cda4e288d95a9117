using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// A card for every entry in the balance tables. Clicking a card shows all its numbers and the upgrades that change them. Units created at
/// the bottom keep the numbers of that moment.
/// </summary>
internal sealed class Browser : Component
{
    private const float Margin = 16, TabHeight = 50, ParadeHeight = 170;

    private readonly List<(string Table, Button Tab)> tabs = [];
    private Entries entries = null!;
    private EntryCards cards = null!;
    private EntryDetails details = null!;
    private Vector2 cardsSize;

    protected override void OnStart()
    {
        Picture.MainCamera!.Size = Screen.Height; // so that one unit of the world is one unit of the interface
        entries = new Entries();
        var pictures = new EntryPictures();
        var width = Screen.Width - EntryDetails.Width - 3 * Margin;
        cardsSize = new Vector2(width, Screen.Height - 80 - ParadeHeight);
        var parade = new Parade(entries, pictures, new Rect(Margin - Screen.Width / 2, -Screen.Height / 2, width, ParadeHeight));
        details = new EntryDetails(this, entries, parade.Spawn);
        cards = new EntryCards(pictures, details.Show);
        AddTabs(width);
        Open(Entries.Tables[0]);
        details.Show("army_marine");
        parade.Spawn("army_marine");
    }

    /// <summary>Upgrades bought here only last until the end of the scene.</summary>
    protected override void OnDestroy() => GameSettings.currentGameSettings = GameSettings.CreateGameSettings();

    private void AddTabs(float width)
    {
        var step = width / Entries.Tables.Length;
        for (var i = 0; i < Entries.Tables.Length; i++)
        {
            var table = Entries.Tables[i];
            var button = Widgets.Button(this, $"{table} {SettingsTable.Get(table).Keys.Count}", Tone.Blue, 0, 0, 0, TabHeight);
            button.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(Margin + i * step, -Margin), new Vector2(step - 8, TabHeight));
            button.Disabled.Sprite = Skin.Button(Tone.Gold); // the open table
            button.Clicked.Add(() => Open(table));
            tabs.Add((table, button));
        }
    }

    private void Open(string table)
    {
        foreach (var (name, tab) in tabs) tab.Interactable = name != table;
        cards.Show(this, table, cardsSize);
    }
}
