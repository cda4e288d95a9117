namespace Quellmarch.Developer;

/// <summary>How hard all battles are, for players of different skill.</summary>
public sealed class BalancePage(string file) : BattlePage(file, Introduction, BalanceColumn.All)
{
    private const string Introduction = """
        # Balance

        How scripted players fare in every battle. `./play --balance docs/balance.md` writes this page; nothing here is written by hand. After
        changing a battle, renew its line: `./play --balance docs/balance.md --stage Stage3,Mode05` ([how it works](stories.md#balance)).

        A cell has the victories in five runs · the usual length · the longest time without anything to decide, and when it began · the usual
        number of soldiers lost. Whatever misses our demands is **bold**:
        - On Easy and Normal, the careful player wins nine runs in ten, on Veteran half of them, and on Impossible one in five.
        - On Easy, a careless player wins four runs in five, and nobody wins by doing nothing for ten minutes.
        - There is something to decide at least every 20 seconds, and every battle comes to an end within 45 minutes.
        - On Normal, the picture shows how hard pressed the player is, from the first minute to the last. Its last sixth reaches 70 % of the hardest
          sixth before it.
        - Nobody is idle for more than 30 seconds, with full energy, all squads out and no power ready. Only longer times are in the table.

        """;
}
