using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>A line in a speech bubble stays exactly as long as its file says.</summary>
public sealed class SpokenLinesTests : SceneTest
{
    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void Every_line_can_be_read_in_its_time(string language)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Localization.SwitchLanguage(language);
        var lines = new List<(string Key, float Seconds)>();
        foreach (var document in (string[])["Dialogs1", "Dialogs2", "Dialogs3", "LastWords"])
            foreach (var talk in SpecialStage21Configuration.Read(Settings($"RaadBoss{document}")).randomDialogs)
                lines.AddRange(talk.bossDialogs.Concat(talk.heroDialogs).Concat(talk.specialUnitDialogs).Select(static line => (line.key, line.duration)));
        foreach (var talk in SpecialStage14Configuration.Read(Settings("SpecialStage14Dialogs")).randomDialogs)
            lines.AddRange(talk.bossDialogs.Concat(talk.specialUnitDialogs).Select(static line => (line.key, line.duration)));
        foreach (var document in (string[])["EyeDialogs", "SpecialMinigame12Dialogs"])
            foreach (var talk in SpecialMinigame12Configuration.Read(Settings(document)).customDialogs)
                lines.AddRange(talk.specialUnitDialogs.Select(line => (line.key, talk.specialUnitDialogs[0].duration)));
        var clerk = EnemyPeripheralBossConfiguration.Read(Settings("PeripheralBossConfiguration"));
        foreach (var talk in clerk.randomDialogsTransition1.Concat(clerk.randomDialogsTransition2))
            lines.AddRange(talk.dialogSecuence.Select(key => (key, clerk.dialogDuration)));

        Assert.True(lines.Count > 150);
        Assert.DoesNotContain(lines, static line => ReadingTime.Of(Localization.GetLocalizedString(line.Key)) > line.Seconds + 0.01f);
    }

    private static TextAsset Settings(string document) => Assets.LoadText($"settings/{document}")!;
}
