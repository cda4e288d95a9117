using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Numbers over a battle, between the player's energy and the pause button.</summary>
internal static class CountersView
{
    public const string Name = "FPSText";

    private const float LineHeight = 17, Margin = 14, ColumnWidth = 200, Gap = 6;

    /// <summary>The distance from the upper edge of the screen.</summary>
    public static float Height => size.Y + Gap;

    private static readonly Vector2 size = new(3 * ColumnWidth + 2 * Margin, 2 * Margin + 2.5f * LineHeight);

    public static SceneObject Make(Canvas canvas)
    {
        var panel = Widgets.Panel(canvas, "", 0, 0, 0, 0);
        (panel.Object.Name, panel.TakesPointer) = (Name, false);
        panel.Rect.Pin(new Vector2(0.5f, 1), new Vector2(164, -Gap), size);
        panel.Object.SetActive(false);

        var counter = panel.Object.Add<FastDebugController>();
        counter.fpsLabel = AddNumber(panel, "Frames a second", 0);
        counter.AddTeam(Players.PLAYER_0, AddNumber(panel, "Load of soldiers", 1));
        counter.AddTeam(Players.PLAYER_1, AddNumber(panel, "Load of enemies", 2));
        panel.Object.Add<DebugPlayerResourcesScript>().text = AddText(panel, "Energy: {0:0} of {1:0}", 0, 1);
        AddArmy(panel, Players.PLAYER_0, "Soldiers: {0}, worth {1:0}", 1);
        AddArmy(panel, Players.PLAYER_1, "Enemies: {0}, worth {1:0}", 2);
        panel.Object.Add<DebugPlayerCollectionRateScript>().text = AddText(panel, "Energy a second: {0:0.##}", 0, 2);
        var selected = AddText(panel, "", 1, 2);
        selected.Rect.SizeDelta = new Vector2(2 * ColumnWidth, LineHeight);
        panel.Object.Add<SelectedUnitDebugHealthTextScript>().text = selected;
        return panel.Object;
    }

    private static void AddArmy(Image panel, string player, string format, int column)
    {
        var army = panel.Object.Add<DebugPlayerUnitsValueScript>();
        (army.team, army.text) = (player, AddText(panel, format, column, 1));
    }

    private static FixedTwoDigitsLabel AddNumber(Image panel, string text, int column)
    {
        AddText(panel, text, column, 0);
        var number = AddText(panel, "", column, 0);
        number.Rect.AnchoredPosition += new Vector2(130, 0);
        var label = number.Object.Add<FixedTwoDigitsLabel>();
        label.numberText = number;
        return label;
    }

    private static Label AddText(Image panel, string text, int column, int line)
    {
        var label = Widgets.Paragraph(panel, text, 13, 0, 0, 0, 0);
        label.Style.Anchor = TextAnchor.Middle;
        label.Rect.Pin(new Vector2(0, 1), new Vector2(Margin + 4 + column * ColumnWidth, -10 - line * LineHeight), new Vector2(ColumnWidth, LineHeight));
        return label;
    }
}
