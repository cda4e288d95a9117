using Quellmarch.Game.Tests.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class LevelWavesTests : SceneTest
{
    [Fact]
    public void Long_waves_follow_each_other_on_their_paths()
    {
        Play("outpost");
        GameLoop.Run(2);
        var folder = Directory.CreateTempSubdirectory("waves-test-");
        var file = System.IO.Path.Combine(folder.FullName, "waves");
        File.WriteAllText(file + ".xml", """
            <waves>
              <wave><interval>90</interval><path_index>0</path_index>
                <spawn><creep>fellwright/vilerunner</creep><max>2</max><fixed_sub_path>1</fixed_sub_path><path>0</path></spawn></wave>
              <wave><interval>300</interval><path_index>1</path_index>
                <spawn><creep>fellwright/fellplague</creep><max>1</max><fixed_sub_path>0</fixed_sub_path></spawn></wave>
            </waves>
            """);
        new SceneObject("LevelConfiguration").Add<LevelConfigurationBehaviour>().levelWavesName = file;
        var waves = SceneObject.Find(UniqueGameObjects.CREEP_SPAWNER_ID)!.Add<WavesBehaviour>();
        folder.Delete(recursive: true);
        var heard = new List<string>();
        waves.OnWaveStarted.Add((_, number, left) => heard.Add($"{number} {left:0}"));
        waves.OnWavesFinished.Add(_ => heard.Add("end"));
        waves.SkipWaitTime(); // it only begins
        GameLoop.RunSeconds(0.5);
        Assert.Equal(["0 0"], heard);
        Assert.Equal((true, false), (waves.IsReadyWaveForPath(1), waves.IsReadyWaveForPath(0)));
        waves.SkipWaitTime();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(["0 0", "1 10", "end"], heard);
        Assert.Empty(complaints);
    }
}
