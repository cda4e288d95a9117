using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

public sealed class WatchedTests : SceneTest
{
    [Fact]
    public void A_player_who_watches_gives_no_orders_for_a_while_and_then_goes_on()
    {
        Play("Mode04");
        GameLoop.Run(2);
        var player = (Counting)StagePlayers.Join(typeof(Counting));
        player.WatchesFrom = TriggerLogic.Current!.PlayedTime + 5;

        GameLoop.RunSeconds(6);
        var before = player.Orders;
        GameLoop.RunSeconds(StagePlayer.WatchingTime - 2);
        Assert.InRange(before, 4, 6);
        Assert.Equal(before, player.Orders);
        GameLoop.RunSeconds(4);
        Assert.InRange(player.Orders, before + 2, before + 4);
    }

    [Theory]
    [InlineData("won/100/2 won/100/2 won/100/4 won/100/2 won/101/2.1 won/100/2 won/100/0 won/100/2", 60, 40)] // a squad more at 0:20, one less at 1:40
    [InlineData("won/100/2 won/100/2 won/116/2 won/100/2 won/100/2 lost/60/1 won/100/2 won/100/2", 40, 40)] // later at 0:20, lost at 1:20
    [InlineData("won/100/2 lost/90/2 lost/90/2 lost/90/2 lost/90/2 lost/90/2 lost/90/2 lost/90/2", 0, 0)]
    public void Only_what_costs_nothing_counts_as_watched(string ends, int seconds, int from)
    {
        const string calm = "won/120/4 won/120/4 won/120/4 won/120/4 won/120/4 won/120/4 won/120/4 won/120/4";
        var runs = new[] { ends, calm }.Select(static run => WatchedEnd.Find($"Before\nwithout orders for a while: {run}\nAfter"));
        Assert.Equal((seconds, from), new WatchedBattle([.. runs]).FindLongest());
    }

    internal sealed class Counting : StagePlayer
    {
        public int Orders { get; private set; }

        public override bool Wins => false;

        protected override IEnumerator<Wait> Play()
        {
            while (true)
            {
                Orders++;
                yield return Wait.Seconds(1);
            }
        }
    }
}
