using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Figures;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class PackBuilderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("packs").FullName;
    private readonly Maker songs = new("songs", ["march", "hymn"]), maps = new("maps", ["desert"]);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        Assert.Equal("desert hymn march", Build());
        Assert.Equal("", Build());

        File.SetLastWriteTimeUtc(FileOf("march"), DateTime.UnixEpoch); // as in a copy of the game's folder
        Assert.Equal("", Build());
        Assert.Equal(DateTime.UnixEpoch.Ticks, PackRecord.Read(folder).Parts["march"].Files[0].Time); // the next start needn't read it

        songs.Fingerprints["hymn"] = "louder";
        Assert.Equal("hymn", Build());

        File.AppendAllText(FileOf("march"), "!");
        File.Delete(FileOf("desert"));
        Assert.Equal("desert march", Build());
        Assert.Equal("march", File.ReadAllText(FileOf("march")));

        songs.Fingerprints.Remove("march");
        Assert.Equal("", Build());
        Assert.False(File.Exists(FileOf("march")));

        foreach (var record in (string[])["{ damaged", "{}", """{ "Parts": null }""", """{ "Parts": { "hymn": {} } }""", """{ "Parts": { "hymn": null } }"""])
        {
            File.WriteAllText(System.IO.Path.Combine(folder, "made.json"), record);
            Assert.Equal("desert hymn", Build());
        }
    }

    [Fact]
    public void Finished_packs_are_used_though_nobody_can_write_there()
    {
        Build();
        var door = System.IO.Path.Combine(folder, "lock");
        File.Delete(door);
        Directory.CreateDirectory(door);
        File.SetLastWriteTimeUtc(FileOf("march"), DateTime.UnixEpoch);
        using var unread = new FileStream(FileOf("march"), FileMode.Open, FileAccess.Read, FileShare.None); // each start would read it again
        Assert.Equal("", Build());
    }

    [Fact]
    public void What_cannot_be_made_is_named_and_tried_again_while_the_rest_stands()
    {
        songs.Broken = "hymn";
        var failure = Assert.Throws<AggregateException>(() => Build());
        Assert.Equal("hymn: no ink left", Assert.Single(failure.InnerExceptions).Message);

        songs.Broken = "songs";
        Assert.Equal("songs: no paper left", Assert.Single(Assert.Throws<AggregateException>(() => Build()).InnerExceptions).Message);

        songs.Broken = "";
        Assert.Equal("hymn", Build());
    }

    [Fact]
    public void What_was_made_before_an_interruption_stands()
    {
        songs.AnswersLeft = 2; // it is asked again when everything has been made
        Assert.Throws<OperationCanceledException>(() => Build());
        songs.AnswersLeft = int.MaxValue;
        Assert.Equal("", Build());
    }

    [Fact]
    public void A_fingerprint_follows_the_source_of_the_named_folders()
    {
        var drawing = new Fingerprint().Code("Drawing").ToString();
        Assert.NotEqual(new Fingerprint().ToString(), drawing);
        Assert.NotEqual(new Fingerprint().Code("Figures").ToString(), drawing);
        Assert.Equal(new Fingerprint().Code("Drawing").ToString(), drawing);
    }

    [Fact]
    public void A_new_insect_only_redraws_the_sheet_with_insects()
    {
        var redrawn = FigureBook.Sources.Where(static source => Fingerprint.FilesFor(source.DrawnBy, "Figures").Contains("source/Figures/Units/FellwrightUnits.cs"));
        Assert.Equal("figures_fellwright", Assert.Single(redrawn).Sheet);
    }

    private string Build() => string.Join(' ', new PackBuilder(folder, [songs, maps]).Build().Order());

    private string FileOf(string part) => System.IO.Path.Combine(folder, "pack", part + ".txt");

    private sealed class Maker(string name, string[] parts) : IPackMaker
    {
        public readonly Dictionary<string, string> Fingerprints = parts.ToDictionary(p => p, p => p);
        public string Broken = "";
        public int AnswersLeft = int.MaxValue;

        public string Name => name;

        public string Fingerprint => AnswersLeft-- > 0 ? string.Join(',', Fingerprints) : throw new OperationCanceledException();

        public IEnumerable<PackPart> Parts() => Broken == name ? throw new InvalidOperationException("no paper left")
            : Fingerprints.Select(part => new PackPart(part.Key, part.Value, files =>
        {
            if (part.Key == Broken) throw new InvalidOperationException("no ink left");
            File.WriteAllText(files.PathOf("pack", part.Key + ".txt"), part.Key);
        }));
    }
}
