using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Services;

public sealed class PlatformSavegameTests : ISavedGames, ISavedGame
{
    private readonly List<Action> waiting = []; // answers from the platform
    private byte[] stored = [];

    [Fact]
    public void Without_a_platform_nothing_is_available()
    {
        Assert.False(new RemoteSavegameGooglePlay(new NullSocialManager(), null).IsAvailable());
        var cloud = new RemoteSavegameICloud(null, new UserSettingsPrefs());
        Assert.False(cloud.IsAvailable());
        Assert.Throws<InvalidOperationException>(() => cloud.Save("name", new SavegameImpl()));
    }

    [Fact]
    public void While_one_save_is_on_its_way_only_the_newest_waits()
    {
        var store = new RemoteSavegameGooglePlay(new NullSocialManager(), this);
        var saves = Enumerable.Range(1, 4).Select(credits => store.Save("name", With(credits))).ToList();
        Assert.Same(saves[1], saves[3]);
        Assert.Single(waiting);
        Answer(2);
        Assert.Equal((FutureState.Success, FutureState.Processing), (saves[0].State, saves[3].State));
        Answer(2);
        Assert.Equal(FutureState.Success, saves[3].State);

        var load = store.Load("name");
        Assert.Throws<InvalidOperationException>(() => store.Load("name"));
        Answer(2);
        Assert.Equal(4, load.GetResult()!.GetSavegameCurrency().credits);

        stored = [1, 2, 3];
        load = store.Load("name");
        Answer(2);
        Assert.Equal(FutureState.Failure, load.State);
    }

    void ISavedGames.Open(string name, Action<SavedGameAnswer, ISavedGame?> opened) => waiting.Add(() => opened(new(true, ""), this));

    void ISavedGame.Read(Action<SavedGameAnswer, byte[]> read) => waiting.Add(() => read(new(true, ""), stored));

    void ISavedGame.Commit(byte[] content, TimeSpan playedTime, Action<SavedGameAnswer> committed) => waiting.Add(() =>
    {
        stored = content;
        committed(new(true, ""));
    });

    void ISavedGame.Delete() => stored = [];

    private static SavegameImpl With(int credits)
    {
        var savegame = new SavegameImpl();
        savegame.GetSavegameCurrency().credits = credits;
        return savegame;
    }

    private void Answer(int times)
    {
        for (; times > 0; times--)
        {
            var answer = waiting[0];
            waiting.RemoveAt(0);
            answer();
        }
    }
}
