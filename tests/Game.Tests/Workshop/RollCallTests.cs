using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Meeting;

namespace Quellmarch.Game.Tests.Workshop;

/// <summary>Everything has come up except one clip.</summary>
public sealed class RollCallTests : IDisposable
{
    private const string Missing = "never met: clip ";

    private readonly string folder = Directory.CreateTempSubdirectory("sightings").FullName;
    private readonly string missing;

    public RollCallTests()
    {
        File.WriteAllText(Path.Combine(folder, "1.tsv"), "word\tTimeTrigger\tStage1\n");
        var all = Call("").ConvertAll(static mistake => mistake.Split(' ')).FindAll(static words => words is ["never", "met:", _, _]);
        missing = all.Find(static words => words[2] == "clip")![3];
        File.WriteAllLines(Path.Combine(folder, "2.tsv"), all.Select(words => $"{words[2]}\t{words[3]}\t{(words[3] == missing ? "gallery" : "Stage1")}"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Nothing_is_reported_if_everything_was_met() => Assert.Empty(Call(""));

    [Fact]
    public void Scenes_that_show_everything_do_not_count() => Assert.Equal([Missing + missing], Call("scene gallery shows all clips"));

    [Fact]
    public void A_reason_excuses_what_it_names() => Assert.Empty(Call($"# remark\nscene gallery shows all clips\nclip {missing} for later"));

    [Theory]
    [InlineData("word TimeTr*er too early", "met, although there is a reason why not: word TimeTrigger (too early)")]
    [InlineData("word? TimeTrigger by chance", null)]
    [InlineData("word NoSuchTrigger gone", "a reason for something that doesn't exist: word NoSuchTrigger")]
    public void Reasons_have_to_be_true(string reason, string? mistake) => Assert.Equal(mistake == null ? [] : [mistake], Call(reason));

    private List<string> Call(string reasons) => RollCall.Run(GameFolders.Content, folder, new StringReader(reasons));
}
