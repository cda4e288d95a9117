using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class LocalizationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("texts").FullName;

    public LocalizationTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        Assets.TextFolders.Insert(0, folder);
        Directory.CreateDirectory(System.IO.Path.Combine(folder, "Localization"));
        Write("xa", "\"HELLO\" = \"Hello\"", "\"HELLO\" = \"Good day\"", "\"ONLY_A\" = \"a\"");
        Write("xb", "\"HELLO\" = \"Guten Tag\"");
        Localization.ConfigureLocale(new Locale("xa"));
    }

    public void Dispose()
    {
        Assets.TextFolders.Remove(folder);
        Directory.Delete(folder, recursive: true);
        Localization.ConfigureLocale(Localization.DefaultLocale);
    }

    [Theory]
    [InlineData("""  "KEY"="Value"  """, "KEY", "Value")]
    [InlineData("""noise "KEY" = "Value" // a note""", "KEY", "Value")]
    [InlineData("""  "KEY" = "Value";""", null, null)]
    [InlineData("""// "KEY" = "Value" """, null, null)]
    [InlineData("""  "A" = "B" = "C" """, "A\" = \"B", "C")]
    [InlineData("""  "KEY" = "see http://quellmarch.example/news" // the "news" """, "KEY", "see http://quellmarch.example/news")]
    [InlineData("""  "KEY" = "5" wide" // inches""", "KEY", "5\" wide")]
    [InlineData("""  "KEY" = "one\ntwo \" three" """, "KEY", "one\ntwo \\\" three")]
    [InlineData("""  "" = "" """, "", "")]
    public void A_line_holds_one_entry_or_none(string line, string? key, string? text)
    {
        Assert.Equal(key == null ? null : (key, text!), StringsFile.ReadLine(line));
    }

    [Fact]
    public void A_missing_text_is_its_key_or_the_default()
    {
        Assert.Equal("Good day", Localization.GetLocalizedString("HELLO"));
        Assert.Equal("NOBODY", Localization.GetLocalizedString("NOBODY"));
        Assert.Null(Localization.GetLocalizedString("NOBODY", null));
        Localization.SwitchLanguage("there is none");
        Assert.Equal("HELLO", Localization.GetLocalizedString("HELLO"));
    }

    [Fact]
    public void The_edition_says_in_which_language_the_game_starts()
    {
        Assert.Equal("en_US", Localization.DefaultLocale.GetLanguageCode());
    }

    [Fact]
    public void Shown_texts_follow_the_language_also_on_objects_that_outlive_their_scene()
    {
        Scenes.Register("empty", () => { });
        var (kept, script) = Text("HELLO");
        script.overrideCase = LocalizedUITextScript.OverrideCase.UpperCase;
        kept.Object.KeepAcrossScenes();
        var (gone, _) = Text("HELLO");
        GameLoop.Run(2);
        Scenes.Load("empty");
        GameLoop.Run(2);

        Localization.SwitchLanguage("xb");
        Assert.Equal(("GUTEN TAG", "Good day"), (kept.Text, gone.Text));
        kept.SetLocalizedText("Literal");
        Localization.SwitchLanguage("xa");
        Assert.Equal("LITERAL", kept.Text);
    }

    [Fact]
    public void A_language_can_bring_its_own_font_and_size()
    {
        var asset = new LocalizedFontResourceAsset { resourceId = "test", defaultData = { fontResourcePath = "Roboto-ExtraBold" } };
        asset.localizableOverrides.Add(Bold("xb", 30));
        asset.localizableOverrides.Add(Bold("xc", 28));
        asset.DeclareResources(ResourcesManagerProvider.GetResourcesManager());
        var (label, script) = Text("HELLO");
        script.textDataResourceId = "test";

        var seen = new List<(Font?, float)>();
        foreach (var language in new[] { "xa", "xb", "xc", "xa" })
        {
            Localization.SwitchLanguage(language);
            GameLoop.Run(1);
            seen.Add((label.Style.Font, label.Style.Size));
        }
        Assert.Equal([(Fonts.ExtraBold, 24), (Fonts.Bold, 30), (Fonts.Bold, 28), (Fonts.ExtraBold, 24)], seen);
    }

    [Fact]
    public void Left_shift_and_a_digit_choose_a_language()
    {
        var languages =
            new LanguagesConfigurationDataAsset { languageSelectionItems = [.. Enumerable.Range(1, 16).Select(i => new LanguageItemInfo { id = $"x{i}" })] };
        new SceneObject("selector").Add<LocalizedUILanguageSelector>().languages = languages;
        string After(Key key, bool shift)
        {
            if (shift) InputFeed.Press(Key.LeftShift);
            InputFeed.Press(key);
            GameLoop.Run(1);
            InputFeed.Release(key);
            GameLoop.Run(1);
            InputFeed.Release(Key.LeftShift);
            GameLoop.Run(1);
            return Localization.GetConfiguredLocale().GetLanguageCode();
        }
        Assert.Equal(["xa", "x2", "x10", "x15"], [After(Key.Alpha2, false), After(Key.Alpha2, true), After(Key.Alpha0, true), After(Key.T, true)]);
    }

    private static LocalizedFontOverrideData Bold(string language, int size) =>
        new() { localeCode = language, data = { fontResourcePath = "Roboto-Bold", overrideFontSize = true, fontSize = size } };

    private static (Label, LocalizedUITextScript) Text(string key)
    {
        var label = new SceneObject(key).Add<Label>();
        var script = label.Object.Add<LocalizedUITextScript>();
        script.localizedKey = key;
        return (label, script);
    }

    private void Write(string language, params string[] lines) =>
        File.WriteAllLines(System.IO.Path.Combine(folder, "Localization", $"strings-{language}.txt"), lines);
}
