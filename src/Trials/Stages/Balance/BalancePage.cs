namespace Quellmarch.Developer;

/// <summary>How hard all battles are, for players of different skill.</summary>
public sealed class BalancePage(string file) : BattlePage(file, Introduction, BalanceColumn.All)
{
    private const string Introduction = """
        # Balance

        How scripted players fare in every battle. `./play --balance docs/balance.md` writes this page; nothing here is written by hand. After
        changing a battle, renew its line: `./play --balance docs/balance.md --stage Stage3,Mode05` ([how it works](stories.md#balance)).

        A cell has the victories in five runs · the usual length · the usual number of soldiers lost. On Normal, it also has a picture of how hard
        pressed the player is from the beginning (left) to the end (right): ▁▂▂▄▃▅▆█ rises, ▂▅█▆▅▃▂▁ falls off. Whatever misses our demands is **bold**:
        - On Easy and Normal, the careful player wins nine runs in ten, on Veteran half of them, and on Impossible one in five.
        - On Normal, he wins as often if he also chooses the enemies himself, as most people do.
        - On Easy, a careless player wins four runs in five, and nobody wins by doing nothing for ten minutes.
        - Every battle rises to its end: the last sixth is at least 70% as hard as the hardest one before. "Ends at 50%" means half as hard.
          `content/data/developer/balance.json` has the exceptions.
        - There is something to decide at least every 20 seconds (otherwise: "25 s quiet", and since when), and every battle comes to an end within
          45 minutes.
        - Nobody is idle for more than 30 seconds, with full energy, all squads out and no power ready. In the last third of a battle, a ready power
          is no excuse: what counts is using it, soldiers who are being hurt, and squads on their way.
        - Nobody only watches for more than 80 seconds. "60 s watched" (and since when) is the longest time in which it makes no difference if the
          player gives no orders for 20 seconds: he wins, just as fast, and loses just as much health of soldiers, buildings and friends. Only
          special missions and modes on Normal show it. `balance.json` has the exceptions too.

        """;
}
