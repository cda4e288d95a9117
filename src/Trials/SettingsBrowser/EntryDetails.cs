using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>All numbers of one entry, and the upgrades that change them.</summary>
internal sealed class EntryDetails(Component canvas, Entries entries, Action<string> spawn)
{
    public const float Width = 430;

    private const float LineHeight = 19, UpgradeHeight = 42, Indent = 16, TitleHeight = 56, ButtonHeight = 66;

    public static readonly Color Changed = Color.FromHex(0xb4f08a);

    private Image? panel;

    public void Show(string entry)
    {
        if (panel != null) panel.Object.Destroy();
        var height = canvas.Get<RectTransform>()!.Height - 32;
        panel = Widgets.Panel(canvas, entry, 0, 0, Width, height);
        panel.Rect.Pin(Vector2.One, new Vector2(-16, -16), new Vector2(Width, height));
        panel.Object.Name = "Details";

        var upgrades = entries.UpgradesOf(entry).ToList();
        var bottom = -height / 2 + ButtonHeight;
        Widgets.Button(panel, Skin.Get("glyph_play"), "Spawn", Tone.Green, 0, bottom - ButtonHeight / 2 + 4, Width - 36, 50).Clicked.Add(() => spawn(entry));
        for (var i = 0; i < upgrades.Count; i++) AddUpgrade(entry, upgrades[i], bottom + (upgrades.Count - 1 - i + 0.5f) * UpgradeHeight);
        bottom += upgrades.Count * UpgradeHeight + 4;

        var top = height / 2 - TitleHeight;
        AddValues(entries.ValuesOf(entry), (top + bottom) / 2, top - bottom);
    }

    private void AddValues(List<EntryValue> values, float y, float height)
    {
        var content = Widgets.List(panel!, 0, y, Width - 28, height, values.Count * LineHeight + 16).Content;
        for (var i = 0; i < values.Count; i++)
        {
            var value = values[i];
            var isHead = value.Text == "";
            var name = AddText(content, value.Name, i, 14 + value.Depth * Indent, TextAlign.Left);
            if (isHead) name.Color = Color.FromHex(0xffd97a);
            if (isHead) continue;
            var text = AddText(content, value.Text, i, 14, TextAlign.Right);
            text.Color = value.IsChanged ? Changed : Color.White;
        }
    }

    private static Label AddText(RectTransform content, string text, int line, float margin, TextAlign align)
    {
        var label = Widgets.Paragraph(content, text, 14, 0, 0, 0, 0);
        (label.Style.Align, label.Style.Anchor, label.Style.Wraps) = (align, TextAnchor.Middle, false);
        label.Rect.Pin(new Vector2(0.5f, 1), new Vector2(align == TextAlign.Left ? margin / 2 : -4, -8 - line * LineHeight),
            new Vector2(Width - 56 - margin, LineHeight));
        return label;
    }

    private void AddUpgrade(string entry, UpgradeDefinition upgrade, float y)
    {
        var level = entries.GetUpgradeLevel(upgrade.name);
        var name = Widgets.Label(panel!, Localization.GetLocalizedString($"UPGRADE_NAME_{upgrade.name}"), 16, -100, y, 190, 30);
        name.Style.Align = TextAlign.Left;
        for (var i = 0; i < upgrade.maxLevel; i++)
            Widgets.Image(panel!, Skin.Get(i < level ? "kit_pip_on" : "kit_pip"), 22 + i * 30, y, 28, 14);
        AddStep(entry, upgrade, level - 1, "glyph_minus", Tone.Red, 134, y);
        AddStep(entry, upgrade, level + 1, "glyph_plus", Tone.Green, 178, y);
    }

    private void AddStep(string entry, UpgradeDefinition upgrade, int level, string sign, Tone tone, float x, float y)
    {
        var button = Widgets.Disc(panel!, "", tone, x, y, 36);
        button.Object.Name = $"{sign} {upgrade.name}";
        Widgets.Image(button, Skin.Get(sign), 0, 0, 24, 24).TakesPointer = false;
        button.Interactable = level >= 0 && level <= upgrade.maxLevel;
        button.Clicked.Add(() =>
        {
            entries.SetUpgradeLevel(upgrade, level);
            Show(entry);
        });
    }
}
