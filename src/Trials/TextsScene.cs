using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The squads that a player can deploy, in all languages. Left Shift and a number change the language and the font of all texts.</summary>
internal sealed class TextsScene : Component
{
    public const string Name = "texts";

    private const float CardWidth = 376, CardHeight = 180, Gap = 16;

    public static void Build()
    {
        new SceneObject("WorldCamera").Add<Camera>().ClearColor = Color.FromHex(0x1d2342);
        var sheets = new SceneObject("Sprites");
        sheets.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/portraits";
        sheets.Add<SpriteResourceManager>();
        Widgets.Canvas("Canvas").Object.Add<TextsScene>();
    }

    protected override void OnStart()
    {
        var languages = Assets.Load<LanguagesConfigurationDataAsset>("", "languages")!;
        Object.Add<LocalizedUILanguageSelector>().languages = languages;
        AddLanguages(languages.languageSelectionItems);

        var general = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(general);
        var actions = general.GetConfigurationFromPath("player.player_actions", null)!;
        var squads = actions.GetKeys()!.Select(key => actions.GetConfiguration(key)).Where(action => action.HasValue("tooltipKey")).ToList();
        for (var i = 0; i < squads.Count; i++)
            AddSquad(squads[i], (i % 3 - 1) * (CardWidth + Gap), 166 - i / 3 * (CardHeight + Gap));
    }

    private void AddLanguages(LanguageItemInfo[] languages)
    {
        var hint = Widgets.Label(this, "Left Shift and a digit, or a click:", 20, 0, 0, 400, 40);
        hint.Style.Align = TextAlign.Left;
        hint.Rect.Pin(new Vector2(0, 1), new Vector2(36, -32), new Vector2(400, 40));
        for (var i = 0; i < languages.Length; i++)
        {
            var id = languages[i].id;
            var button = Widgets.Button(this, $"{i + 1}  {id}", languages[i].disabled ? Tone.Grey : Tone.Blue, 0, 0, 140, 50);
            button.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(370 + i * 152, -26), new Vector2(140, 50));
            button.Clicked.Add(() => Localization.SwitchLanguage(id));
        }
    }

    private void AddSquad(Configuration action, float x, float y)
    {
        var key = $"TOOLTIP_UNIT_DEPLOY_{action.GetString("tooltipKey")}";
        var card = Widgets.Panel(this, " ", x, y, CardWidth, CardHeight);
        Follow(card.GetInChildren<Label>()!, key + "_TITLE", "title_font");

        var portrait = "portrait_" + string.Concat(action.GetString("squadType").Select((c, i) => char.IsUpper(c) && i > 0 ? "_" + c : c.ToString()))
            .ToLowerInvariant();
        Widgets.Image(card, SpriteCache.Instance.GetSprite(portrait + "_round"), -124, -22, 96, 96).KeepsAspect = true;
        Follow(Widgets.Paragraph(card, "", 17, 52, -26, 236, 92), key + "_DESCRIPTION", "text_font");
    }

    private static void Follow(Label label, string key, string font)
    {
        var text = label.Object.Add<LocalizedUITextScript>();
        (text.localizedKey, text.textDataResourceId) = (key, font);
    }
}
