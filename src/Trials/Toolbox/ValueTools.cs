using System.IO;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The tools that hold, watch and compute values. Each stand shows what the tool answers.</summary>
internal sealed class ValueTools : ToolShow
{
    private static readonly Template stone = Template.Build("Stone", static o => o.Add<PoolableBehaviour>());

    protected override void SetUp()
    {
        SetUpContainers();
        SetUpValues();
        SetUpPlaces();
        SetUpPools();
        SetUpObjects();
    }

    private void SetUpContainers()
    {
        Tell(nameof(MultimapList<,>), static () =>
        {
            var map = new MultimapList<string, int>();
            map.Add("a", 1);
            map.Add("a", 2);
            return $"a: {string.Join(", ", map.getList("a"))}, {map.CountAll()} in all";
        });
        Tell(nameof(DictionaryExtensions), static () =>
        {
            var settings = new Dictionary<string, object>();
            settings.SetValue("army.health", 40);
            return $"army.health = {((Dictionary<string, object>)settings["army"])["health"]}";
        });
        Tell(nameof(ValueContainerDictionary), static () =>
        {
            var container = new ValueContainerDictionary();
            container.Add("bases", new VariableValue(3, null));
            return $"{container.GetKeys()[0]} = {container.Get("bases").GetFloat()}";
        });
        Tell(nameof(ValueContainerAsset), static () =>
        {
            var asset = new ValueContainerAsset { optionalName = "shared" };
            asset.valueContainer.values.Add(new ValueDefinitionEntry { name = "wave" });
            asset.Get("wave")!.SetFloat(7);
            return $"shared: wave = {asset.Get("wave")!.GetFloat()}";
        });
        Tell(nameof(GlobalValueContainerBehaviour), () =>
        {
            var container = AddChild(Object, "Stage", 0).Add<GlobalValueContainerBehaviour>();
            container.valueContainer.values.Add(new ValueDefinitionEntry { name = "towers" });
            return $"{container.Name}: {container.GetKeys()[0]}";
        });
        Tell(nameof(VariableValue), static () =>
        {
            var value = new VariableValue(1, null);
            value.Set("text");
            return $"{value.ValueType}: {value.Get<string>()}";
        });
    }

    private void SetUpValues()
    {
        Tell(nameof(RestoreableStackValueDelegate<>), static () =>
        {
            var speed = 1;
            var value = new RestoreableStackValueDelegate<int>(() => speed, set => speed = set);
            value.Set(2);
            value.Set(3);
            value.RestorePrevious();
            return $"1, 2, 3, undone: {speed}";
        });
        Tell(nameof(Vector3Monitor), static () =>
        {
            var monitor = new Vector3Monitor(Vector3.Zero, 5);
            monitor.Update(new Vector3(3, 0, 0));
            var small = monitor.WasChanged();
            monitor.Update(new Vector3(6, 0, 0));
            return $"3 steps: {small}, 6 steps: {monitor.WasChanged()}";
        });
        Tell(nameof(BoundsMonitor), static () =>
        {
            var monitor = new BoundsMonitor(default);
            monitor.Update(new Bounds(Vector3.Zero, Vector3.One));
            return $"changed: {monitor.WasChanged()}";
        });
        Tell(nameof(RangeIntervals), static () =>
        {
            var table = new RangeIntervals { ranges = [new RangeAccuracy { range = 50, accuracy = 1 }, new RangeAccuracy { range = 200, accuracy = 0.4f }] };
            return $"at 20: {table.GetAccuracy(20)!.accuracy}, at 120: {table.GetAccuracy(120)!.accuracy}";
        });
        Tell(nameof(MemoryResource<>), static () => $"always there: {new MemoryResource<string>("text").Get()}");
        Tell(nameof(DelegateResourceAsset), static () =>
        {
            ResourcesManagerProvider.GetResourcesManager().AddResource("answer", new MemoryResource<int>(42));
            return $"answer: {new DelegateResourceAsset { resourceId = "answer" }.Get<int>()!.Get()}";
        });
        Tell(nameof(LocalizationMemoryProvider), static () =>
        {
            var texts = new LocalizationMemoryProvider();
            texts.Add("HELLO", "Good morning");
            return texts.GetLocalizedString("HELLO", "");
        });
        Tell(nameof(LinksProvider), static () => LinksProvider.GetMoreGamesLink() is { Length: > 0 } page ? page : "more games: no page yet");
        Tell(nameof(MockDeltaTimeProvider), static () => $"a frame takes {new MockDeltaTimeProvider { deltaTime = 0.5f }.GetDeltaTime()} s");
    }

    private void SetUpPlaces()
    {
        Tell(nameof(Utilities), static () =>
        {
            var (corner, gold) = (Utilities.SnapToGrid(new Vector3(17, 22, 0), 10), Utilities.ParseColorString("RGBA(1.000, 0.840, 0.000, 1.000)"));
            return $"17 on a grid of 10: {corner.X}, gold's green: {gold.G}";
        });
        Tell(nameof(PolygonCollider2DExtension), () =>
        {
            var area = AddChild(Object, "Turned area", 0).Add<PolygonCollider>();
            area.Transform.LocalAngle = 90;
            var corner = area.GetWorldPoint(new Vector2(8, 0)) - area.Transform.Position.ToVector2();
            return $"8, 0 turned by 90°: {corner.X:0}, {corner.Y:0}";
        });
        Tell(nameof(MeshUtils), () =>
        {
            var area = AddChild(Object, "Area", 0).Add<PolygonCollider>();
            area.Points = [new(0, 0), new(40, 0), new(40, 20), new(20, 5), new(0, 20)];
            return $"5 corners, {MeshUtils.CreateMeshFromCollider(area).Triangles.Length / 3} triangles";
        });
    }

    private void SetUpPools()
    {
        Tell(nameof(PoolManagerStats), () =>
        {
            var stats = AddChild(Object, "Stats", 0).Add<PoolManagerStats>();
            stats.StartSession();
            Request(stats, new GameObjectPool(stone, 1));
            stats.FinishSession();
            return $"requests in its table: {ReadTable(PoolManagerStats.GetKelvStatsFolder())}";
        });
        Tell(nameof(PoolManagerStatsObjectPool), () =>
        {
            var stats = AddChild(Object, "Stats", 0).Add<PoolManagerStats>();
            var pool = new PoolManagerStatsObjectPool(stats, stone, 3);
            Request(stats, pool);
            return $"3 stones, {pool.ObjectsInUse} of them in use";
        });
    }

    private void SetUpObjects()
    {
        Tell(nameof(ComponentState), () =>
        {
            var state = new ComponentState { Component = AddChild(Object, "Marked", 0).Add<TagsScript>() };
            state.SetEnabled(false);
            var during = state.Component.Enabled;
            state.RestoreValue();
            return $"off: {during}, restored: {state.Component.Enabled}";
        });
        Tell(nameof(SpriteAliases), static () =>
        {
            var rock = SpriteCache.Instance.GetSprite("debris_rock_0003");
            var original = rock.Spritesheet!.Definitions.GetOriginalDefinitionForAlias(rock.GetSpriteDefinition())!;
            return $"the third rock has the picture of {original.Name}";
        });
        Tell($"{nameof(InterfaceReference)}, {nameof(EngineObjectExtensions)}", () =>
            $"find themselves: {new InterfaceReference { _object = Object }.Get<ToolShow>() == this}, {Object.GetInterface<ToolShow>() == this}");
        Tell(nameof(MemoryUtils), static () =>
            $"bits of a pixel: {MemoryUtils.GetBitsPerPixel(TexelFormat.Rgba)}, in blocks {MemoryUtils.GetBitsPerPixel(TexelFormat.OpaqueBlocks)}");
        Tell(nameof(TriggersFactory), () => TriggersFactory.CreateUnitsSelectionTrigger("Event: one is selected", Object, Object).Name);
        Tell(nameof(TriggersValidationCheck), static () =>
        {
            new TriggersValidationCheck().ValidateAllTriggers();
            return "checks the object Triggers";
        });
        Tell(nameof(TriggerFieldsValidator), static () =>
        {
            var found = new Findings();
            new TriggerFieldsValidator().Validate(found, new Unfinished());
            return string.Join(", ", found.Missing) + " is missing";
        });
    }

    private static void Request(PoolManagerStats stats, GameObjectPool pool)
    {
        stats.BeginEntityRequest(stone.Name);
        pool.Get();
        stats.EndEntityRequest(stone.Name);
    }

    /// <summary>The number in the newest table, which isn't needed any longer.</summary>
    private static string ReadTable(string folder)
    {
        var table = Directory.GetFiles(folder, "pool-manager-stats-*.csv").MaxBy(File.GetLastWriteTimeUtc)!;
        var count = File.ReadLines(table).ElementAt(1).Split(',')[4];
        File.Delete(table);
        return count;
    }

    private sealed class Unfinished
    {
        [TriggerRequiredParameter] public string message = "";
    }

    private sealed class Findings : TriggerValidationContext
    {
        public readonly List<string> Missing = [];

        public void Validated(string name, bool valid)
        {
            if (!valid) Missing.Add(name);
        }
    }
}
