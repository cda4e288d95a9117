namespace Quellmarch.Developer;

/// <summary>How all battles end when they are played against their script.</summary>
public sealed class WaywardPage(string file) : BattlePage(file, Introduction, WaywardColumn.All)
{
    private const string Introduction = """
        # Against the script

        Whatever somebody does in a battle, and in whatever order, it has to end. Here nobody follows the story: one player goes for whatever is
        farthest away, the other does everything in the order of nearness. Nobody of theirs can fall. A cell shows how long they took to win.
        Defeats and battles without an end are **bold** if they have no reason.

        `./play --against-script docs/against-the-script.md` writes this page; nothing here is written by hand. After changing a battle's
        story, renew its line: `./play --against-script docs/against-the-script.md --stage Stage3,Mode05` ([how it works](stories.md#against-the-script)).

        """;
}
