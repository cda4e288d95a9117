using System.Threading.Tasks;
using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

public sealed class BalanceTests : SceneTest
{
    private const string Battle = "Minigame18", Other = "| Stage3 | tuned by somebody else | | | | | | | |";

    private readonly string file = Path.GetTempFileName();

    public override void Dispose()
    {
        File.Delete(file);
        base.Dispose();
    }

    [Fact]
    public async Task Only_the_line_of_a_played_battle_changes_and_shows_what_misses_a_demand()
    {
        Play(Battle);
        var report = new StringWriter();
        new StageRun(Battle, seed: 1, report).PlayWinner(GameDifficulty.Normal);
        var victory = StageResult.Find(report.ToString())!;
        Assert.True(victory.Won);
        await File.WriteAllTextAsync(file, Other, TestContext.Current.CancellationToken);

        var page = new BalancePage(file);
        await new PageRun(page, Pretend).Renew([Battle], processes: 2, TextWriter.Null);

        var lines = await File.ReadAllLinesAsync(file, TestContext.Current.CancellationToken);
        var (clock, usual) = (victory.Clock, $"{victory.Clock} · {victory.Soldiers}");
        Assert.Contains(Other, lines);
        Assert.Contains($"| {Battle} | 5 · {usual} | **4** · {usual} · ▁▂▃▄▅▅▆▇█▇▆▅ · **100 s watched** (00:20) | 5 · {usual} · **▁▂▃▄▅▅▆▇█▇▅▂ ends at 40%** "
            + $"| **4** · {usual} | 4 · {usual} · **31 s idle** (02:00) | **0** · {usual} | 5 · {usual} · **21 s quiet** (01:00) | **won** {clock} |", lines);
        Assert.Equal(8, page.Misses);

        Task<StageResult?> Pretend(string[] options) => Task.FromResult<StageResult?>(victory with
        {
            Won = !options.Contains("Impossible") && (options.Contains("Easy") || options.Contains("--upgraded") || !options.Contains("3")),
            Quiet = options.Contains("--careless") ? 21 : 5,
            QuietFrom = "01:00",
            Idle = options.Contains("--careless") || options.Contains("Veteran") ? 31 : 30,
            IdleFrom = "02:00",
            Watched = options.Contains("--watched") ? [.. Enumerable.Range(0, 7).Select(static run => new WatchedEnd(run != 1, 90, 1))] : [],
            Press = options.Contains("--upgraded") ? "012345678751" : "012345678765",
        });
    }

    [Theory]
    [InlineData(4, 5, 4)]
    [InlineData(10, 21, 8)]
    [InlineData(21, 44, 11)]
    public void Whoever_comes_later_in_the_campaign_owns_more(int victories, int upgrades, int level)
    {
        Play(Battle);
        OwnedByThen.Give(victories);
        var game = GameManager.GetInstance();
        Assert.InRange(game.GetUpgradesManager().GetUpgrades().Values.Count(static upgrade => upgrade.level > 0), upgrades, upgrades + 3);
        var hero = game.GetHeroesManager().GetHeroData(HeroesConstants.HeroMarineKey);
        Assert.InRange(hero.level, level, level + 1);
        Assert.False(game.GetHeroesManager().CanLevelUpSkill(hero.heroKey!, 0) && hero.skillsLevel[0] == 0);
    }
}
