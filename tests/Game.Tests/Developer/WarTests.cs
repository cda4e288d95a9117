using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Game.Tests.Developer;

public sealed class WarTests : IDisposable
{
    private readonly List<string> complaints = [];

    public void Dispose()
    {
        Log.Written.Remove(Hear);
        GameLoop.Reset();
    }

    [Fact]
    public void Two_armies_fight_on_and_on()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        GameLoop.Reset();
        Log.Written.Add(Hear);
        Assets.OpenContent(GameFolders.Content);
        TestScenes.Register();
        Scenes.Load("war");
        GameLoop.RunSeconds(0.1);
        var world = UniqueGameObjects.GetWorld()!;
        var dead = new Dictionary<string, int>();
        void Watch(TargetableBehaviour t) => t.health!.EventDeath.Add(Died);
        void Died(HealthBehaviour h) { var n = h.Targetable!.playerName + " " + h.Object.Name; dead[n] = dead.GetValueOrDefault(n) + 1; }
        foreach (var u in world.GetAllUnits()) Watch(u);
        world.EventEntityAdded.Add(Watch);
        for (var i = 0; i < 18; i++)
        {
            GameLoop.RunSeconds(10);
            float Front(string p) => world.GetPlayerUnits(p).Where(u => u.targetType == TargetType.Unit).Select(u => u.GetPosition().X).DefaultIfEmpty().Average();
            Console.WriteLine($"{i * 10 + 10}s soldiers {world.GetPlayerUnits(Players.PLAYER_0).Count} at {Front(Players.PLAYER_0):0} enemies {world.GetPlayerUnits(Players.PLAYER_1).Count} at {Front(Players.PLAYER_1):0}; {string.Join(", ", dead.OrderBy(d => d.Key).Select(d => d.Key + " " + d.Value))}");
        }
        Assert.Empty(complaints);
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Level >= LogLevel.Warning) complaints.Add(entry.Message);
    }
}
