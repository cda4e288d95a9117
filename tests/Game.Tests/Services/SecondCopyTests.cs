using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Storage;
using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Services;

/// <summary>The second copy of the savegame, starting at the title.</summary>
public sealed class SecondCopyTests : SceneTest, IDisposable
{
    private static readonly string folder = Path.Combine(DataFolder.Path, "remotesavegames");

    private static string Copy => Path.Combine(folder, "remote-savegame.json");

    private static Savegame Current => GameManager.GetInstance().GetCurrentSavegame();

    public SecondCopyTests() => RemoveCopies();

    /// <summary>Other tests must not have a second copy.</summary>
    void IDisposable.Dispose()
    {
        GameManager.GetInstance().RemoteSavegameService.SetActive(false);
        Dispose();
        RemoveCopies();
    }

    [Fact]
    public void It_is_off_until_switched_on_and_then_gets_every_save()
    {
        Start(credits: 5, isActive: false);
        GameLoop.Run(5);
        Assert.False(File.Exists(Copy));

        var toggle = Assets.LoadTemplate("windows/settings")!.Instantiate().GetInChildren<SecondCopySwitch>(includeInactive: true)!.toggle;
        Turn(toggle, on: true);
        Eventually.Is(() => CopiedCredits() == 5);
        Save(credits: 6);
        Save(credits: 7);
        Eventually.Is(() => CopiedCredits() == 7);

        Turn(toggle, on: false);
        Assert.True(toggle.IsOn);
        SceneObject.FindFirst<ConfirmDialogScript>()!.leftButton.Clicked.Raise();
        Save(credits: 8);
        GameLoop.Run(20);
        Assert.Equal((false, 7), (toggle.IsOn, CopiedCredits()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_longer_played_copy_is_not_touched_before_the_player_has_chosen_and_a_declined_one_is_kept()
    {
        LeaveCopy(credits: 100);
        Start(credits: 5, isActive: true);
        var question = WaitForQuestion();
        Save(credits: 6);
        GameManager.GetInstance().RemoteSaveSynchronizer!.Synchronize();
        GameLoop.Run(20);
        Assert.Equal((100, null), (CopiedCredits(), Notices.TakeNext()));

        question.Answers[0].Chosen!();
        Eventually.Is(() => CopiedCredits() == 6);
        Assert.Equal(2, Directory.GetFiles(folder).Length);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_copy_takes_the_savegames_place_behind_the_curtain_and_the_heroes_of_both_stay()
    {
        LeaveCopy(credits: 100);
        Start(credits: 5, isActive: true);
        Current.AddHeroData(new HeroData { heroKey = "paragon", owned = true });
        var (old, question) = (GameManager.GetInstance().RemoteSaveSynchronizer, WaitForQuestion());
        question.Answers[1].Chosen!();
        GameLoop.RunSeconds(6); // the menu appears by itself, and compares
        Assert.Equal((LoadingSceneScript.MAIN_MENU_SCENE_NAME, false), (Scenes.ActiveName, LoadingSceneScript.IsChanging));
        Assert.Equal((100, true), (Current.GetSavegameCurrency().credits, Current.GetHeroData("paragon")!.owned));

        Assert.NotSame(old, GameManager.GetInstance().RemoteSaveSynchronizer);
        Save(credits: 101);
        Eventually.Is(() => CopiedCredits() == 101);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_damaged_copy_is_kept_under_another_name_and_a_new_one_follows()
    {
        LeaveCopy(credits: 100);
        File.WriteAllText(Copy, "{ scribbled");
        Start(credits: 5, isActive: true);
        Eventually.Is(() => complaints.Count > 0);
        GameManager.GetInstance().RemoteSaveSynchronizer!.Synchronize(); // as the map does
        Eventually.Is(() => CopiedCredits() == 5);
        Assert.Equal("{ scribbled", File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.damaged-*"))));
        Assert.Contains("Failed to read savegame", Assert.Single(complaints));
    }

    private static void Turn(Toggle toggle, bool on)
    {
        toggle.IsOn = on;
        toggle.Changed.Raise(on);
    }

    private static void LeaveCopy(int credits)
    {
        var savegame = new SavegameImpl();
        (savegame.GetSavegameData().playedTimeSeconds, savegame.GetSavegameCurrency().credits) = (5000, credits);
        Directory.CreateDirectory(folder);
        File.WriteAllText(Copy, new SavegameJsonSerializer().ToJson(savegame));
    }

    private void Start(int credits, bool isActive)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameManager.GetInstance().RemoteSavegameService.SetActive(isActive);
        Save(credits);
        GameLoop.Run(3);
        GameManager.GetInstance().RemoteSaveSynchronizer!.Synchronize();
    }

    private static void Save(int credits)
    {
        Current.GetSavegameCurrency().credits = credits;
        GameManager.GetInstance().GetSavegames().SaveSavegame();
    }

    private static int CopiedCredits()
    {
        if (!File.Exists(Copy)) return -1;
        var savegame = new SavegameImpl();
        new SavegameJsonSerializer().FromJson(File.ReadAllText(Copy), savegame);
        return savegame.GetSavegameCurrency().credits;
    }

    private static Notice WaitForQuestion()
    {
        Notice? question = null;
        Eventually.Is(() => (question = Notices.TakeNext()) != null);
        return question!;
    }

    private static void RemoveCopies()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
