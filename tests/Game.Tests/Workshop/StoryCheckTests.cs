using System.IO;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class StoryCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("story-check-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_a_story_sends_and_ticks_off_must_exist()
    {
        Write("packs", "few.xml", """
            <waves>
              <pack><packvariation><wave><spawn><creep>EnemyFellwrightBlightMother</creep><max>1</max></spawn></wave></packvariation></pack>
              <pack><packvariation><wave><spawn><creep>fellwright/vilerumner</creep><max>1</max></spawn></wave></packvariation></pack>
            </waves>
            """);
        Write("stories", "told.json", """
            {
              "director": { "packsFileName": "packs/few", "packsSpecialFileName": "packs/none" },
              "objectives": { "nest": "KEY" },
              "events": { "E": { "do": [{ "MissionCompleteObjective": "nest" },
                { "Or": { "MissionCompleteObjective": "nset" } }] } },
              "waves": { "E": [{ "to": "Yard", "Gate": "p1/0 w9" },
                { "Gate": "p2 s0" }] }
            }
            """);
        Assert.Equal(
        [
            "packs/few.xml: there is no unit \"fellwright/vilerumner\"",
            "stories/told.json(7): E: there is no pack p2",
            "stories/told.json(2): director: there is no file \"packs/none.xml\"",
            "stories/told.json(7): E: there is no pack s0",
            "stories/told.json(5): events: there is no goal \"nset\"",
        ], new StoryCheck(folder).Run().Select(problem => problem.ToString()));
    }

    private void Write(string kind, string file, string text) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, kind)).FullName, file), text);
}
