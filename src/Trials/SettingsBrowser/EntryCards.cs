using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The cards for one table, with picture, name, health, damage and speed.</summary>
internal sealed class EntryCards(EntryPictures pictures, Action<string> choose)
{
    private const float CardWidth = 232, CardHeight = 86, Gap = 8, PictureSize = 62;

    private static readonly Vector2 picturePlace = new(-78, 0);

    private ScrollView? list;

    public void Show(Component parent, string table, Vector2 size)
    {
        if (list != null) list.Transform.Parent!.Object.Destroy();
        var entries = SettingsTable.Get(table).Keys;
        var columns = (int)((size.X - 24) / (CardWidth + Gap));
        var rows = (entries.Count + columns - 1) / columns;
        list = Widgets.List(parent, 0, 0, size.X, size.Y, rows * (CardHeight + Gap) + Gap);
        list.Transform.Parent!.Object.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(16, -80), size);
        var number = 0;
        foreach (var entry in entries)
        {
            var place = new Vector2((number % columns - (columns - 1) / 2f) * (CardWidth + Gap), -Gap - number / columns * (CardHeight + Gap));
            AddCard(list.Content, entry, place);
            number++;
        }
    }

    private void AddCard(RectTransform content, string entry, Vector2 place)
    {
        var card = Widgets.Sliced(content, Skin.Panel, 0, 0, 0, 0);
        card.Rect.Pin(new Vector2(0.5f, 1), place, new Vector2(CardWidth, CardHeight));
        card.Object.Name = $"Card {entry}";
        var button = card.Object.Add<Button>();
        button.Hover.Tint = Color.FromHex(0xd8e4ff);
        button.Clicked.Add(() => choose(entry));

        AddPicture(card, pictures.Small(entry));

        var name = Widgets.Label(card, entry.Replace('_', ' '), 15, 34, 17, 146, 40);
        (name.Style.Align, name.Style.BestFit, name.Style.MinSize, name.Style.MaxSize) = (TextAlign.Left, true, 10, 15);

        var settings = GameSettings.currentGameSettings.GetConfiguration(entry);
        var x = -44f;
        foreach (var (sign, text) in Stats(settings))
        {
            Widgets.Image(card, Skin.Get(sign), x + 8, -22, 17, 17).TakesPointer = false;
            var label = Widgets.Paragraph(card, text, 13, x + 41, -22, 44, 18);
            label.Style.Anchor = TextAnchor.Middle;
            x += 53;
        }
    }

    /// <summary>Scales the painted part to fill the space, and ignores empty margins.</summary>
    private static void AddPicture(Image card, SpriteHandle picture)
    {
        if (!picture.IsSet) return; // there is no gear icon without the drawn skin
        var (painted, full) = (picture.GetSpriteDefinition().Area, picture.GetSpriteDefinition().FullArea);
        var scale = PictureSize / Math.Max(painted.Width, painted.Height);
        var place = picturePlace - (painted.Center - full.Center) * scale;
        Widgets.Image(card, picture, place.X, place.Y, full.Width * scale, full.Height * scale).TakesPointer = false;
    }

    private static IEnumerable<(string Sign, string Text)> Stats(Configuration settings)
    {
        if (Value(settings, "health", "health") is { } health) yield return ("glyph_heart", EntryValue.Number(health));
        if (Value(settings, "damage", "maxDamage") is { } damage) yield return ("glyph_sword", EntryValue.Number(damage));
        if (Value(settings, "movement", "speed") is { } speed) yield return ("glyph_speed", EntryValue.Number(speed));
    }

    private static float? Value(Configuration settings, string block, string key)
    {
        var values = settings.HasValue(block) ? settings.GetConfiguration(block, null) : null;
        return values?.HasValue(key) == true ? values.GetFloatFromArray(key, 0) : null;
    }
}
