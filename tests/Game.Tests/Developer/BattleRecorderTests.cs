using Quellmarch.Developer;
using Quellmarch.Workshop.Listening;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Writes down a few seconds of a battle without songs.</summary>
public sealed class BattleRecorderTests : SceneTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("record").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_record_names_every_sound_its_loudness_and_who_wanted_it()
    {
        var recorder = new BattleRecorder(folder, new SoundEar());
        recorder.Begin();
        Play("war");
        for (var frame = 0; frame < 60 * 25; frame++)
        {
            GameLoop.Run(1);
            recorder.Listen();
        }
        recorder.End("war");

        var lines = File.ReadAllLines(Path.Combine(folder, "war.tsv")).Select(static line => line.Split('\t')).ToList();
        var shots = lines.FindAll(static cells => cells[2] == "RifleShootSound" && cells is [_, _, _, ['-', ..], _, "RangeAttackBehaviour"]);
        Assert.NotEmpty(shots);
        Assert.All(shots, static cells => Assert.InRange(double.Parse(cells[3], System.Globalization.CultureInfo.InvariantCulture), -60, -15));
        Assert.DoesNotContain(lines, static cells => cells[2] == "silence" && cells[3].StartsWith("all other sounds"));

        var summary = File.ReadAllLines(Path.Combine(folder, "summary.txt"));
        Assert.Contains(summary, static line => line.StartsWith("   1 battles") && line.EndsWith(" RifleShootSound"));
        Assert.Contains(summary, static line => line.StartsWith("   0 battles") && line.EndsWith(" PrisonDeathSound"));
        Assert.True(new FileInfo(Path.Combine(folder, "war.png")).Length > 1000);
    }
}
