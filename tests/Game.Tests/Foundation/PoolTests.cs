using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class PoolTests : PoolableObjectObserver
{
    private readonly Template template = Template.Build("shot", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Part>();
        new SceneObject("trail", o).Add<Part>();
    });

    private int told;

    public PoolTests()
    {
        Log.ErrorsAreFatal = true;
        Log.ConsoleLevel = LogLevel.Warning;
        GameLoop.Reset();
        Part.Calls.Clear();
    }

    void PoolableObjectObserver.OnObjectPooled(SceneObject pooled) => told++;

    [Fact]
    public void A_released_object_is_off_at_once_and_taken_again_only_after_the_frame()
    {
        var first = PoolManager.Spawn(template)!;
        Assert.Equal("shot:enable trail:enable shot:spawned trail:spawned", Part.Take());
        first.Transform.Position = new Vector3(5, 6, 7);
        PoolManager.ReturnToPoolOrDestroy(first);
        Assert.False(first.ActiveSelf);
        Assert.Equal("shot:disable trail:disable", Part.Take());

        var second = PoolManager.Spawn(template);
        Assert.NotSame(first, second);
        Part.Take();
        GameLoop.Run(1);
        Assert.Equal("shot:pooled trail:pooled", Part.Take());

        Assert.Same(first, PoolManager.Spawn(template));
        Assert.Equal(new Vector3(5, 6, 7), first.Transform.Position);
        Assert.True(first.ActiveInScene);
    }

    [Fact]
    public void A_second_release_does_not_give_one_object_to_two_owners()
    {
        var shot = PoolManager.Spawn(template)!;
        PoolManager.ReturnToPoolOrDestroy(shot);
        PoolManager.ReturnToPoolOrDestroy(shot);
        GameLoop.Run(1);
        PoolManager.ReturnToPoolOrDestroy(shot);
        GameLoop.Run(1);
        Assert.Equal(2, shot.Get<PoolableBehaviour>()!.Version);
        Assert.NotSame(PoolManager.Spawn(template), PoolManager.Spawn(template));
    }

    [Fact]
    public void Idle_copies_that_died_with_their_scene_are_passed_over()
    {
        var (dead, alive) = (PoolManager.Spawn(template)!, PoolManager.Spawn(template)!);
        alive.KeepAcrossScenes();
        PoolManager.ReturnToPoolOrDestroy(dead);
        PoolManager.ReturnToPoolOrDestroy(alive);
        Scenes.Register("next", () => { });
        Scenes.Load("next");
        GameLoop.Run(1);
        Assert.Same(alive, PoolManager.Spawn(template));
        Assert.True(PoolManager.Spawn(template)!.Exists);
    }

    [Fact]
    public void What_has_no_pool_is_destroyed_at_the_end_of_the_frame()
    {
        var plain = Template.Build("plain", o => o.Add<Part>());
        var released = new List<SceneObject> { PoolManager.Spawn(plain)!, template.Instantiate() };
        PoolManager.poolingEnabled = false;
        released.Add(PoolManager.Spawn(template)!);
        released.ForEach(PoolManager.ReturnToPoolOrDestroy);
        Assert.All(released, o => Assert.True(o.Exists));
        GameLoop.Run(1);
        Assert.All(released, o => Assert.False(o.Exists));
    }

    [Fact]
    public void What_is_released_while_others_return_belongs_to_the_same_batch()
    {
        var (shot, other) = (PoolManager.Spawn(template)!, PoolManager.Spawn(template)!);
        shot.Get<Part>()!.WhenPooled = () => PoolManager.ReturnToPoolOrDestroy(other);
        PoolManager.ReturnToPoolOrDestroy(shot);
        GameLoop.Run(1);
        Assert.True(other.Get<PoolableBehaviour>()!.isPooled);
    }

    [Fact]
    public void The_next_use_inherits_no_work_no_color_and_no_switch()
    {
        var shot = PoolManager.Spawn(template)!;
        var (part, trail) = (shot.Get<Part>()!, shot.Transform.Child(0));
        var late = false;
        Work.Call(shot, 0.1f, () => late = true);
        part.WhenPooled = () => Work.Call(part, 0.1f, () => late = true);
        part.Enabled = false;
        part.Tint = Color.Black;
        part.FlipX = true;
        trail.LocalPosition = new Vector3(3, 3, 3);
        PoolManager.ReturnToPoolOrDestroy(shot);
        GameLoop.Run(1);
        Assert.Same(shot, PoolManager.Spawn(template));
        Assert.Equal((true, Color.White, false, Vector3.Zero), (part.Enabled, part.Tint, part.FlipX, trail.LocalPosition));
        GameLoop.Run(20);
        Assert.False(late);
    }

    [Fact]
    public void References_forget_an_object_with_its_return_and_observers_hear_of_it_once()
    {
        var shot = PoolManager.Spawn(template)!;
        PoolableObjectHelper.Register(shot, this);
        var reference = new PoolableGameObjectStructReference(shot);
        var part = new PoolableReference<Part> { Reference = shot.Get<Part>() };
        PoolManager.ReturnToPoolOrDestroy(shot);
        Assert.Equal((shot, shot.Get<Part>()), (reference.Reference, part.Reference));
        GameLoop.Run(1);
        var whileIdle = new PoolableGameObjectStructReference(shot);
        Assert.Same(shot, PoolManager.Spawn(template));
        Assert.Null(reference.Reference);
        Assert.Null(part.Reference);
        Assert.Same(shot, whileIdle.Reference);
        PoolManager.ReturnToPoolOrDestroy(shot);
        GameLoop.Run(1);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_reference_list_closes_its_gaps_in_order()
    {
        SceneObject[] o = [new("a"), new("x"), new("b"), new("y"), new("c")];
        var list = new PoolableGameObjectReferenceList();
        list.Add([.. o]);
        list.Remove(o[1]);
        o[3].DestroyNow();
        list.RemoveUnreferenced();
        Assert.Equal((3, 2), (list.Count, list.PoolCount));
        Assert.Equal([o[0], o[2], o[4]], new[] { list.Get(0)!, list.Get(1)!, list.Get(2)! });
        Assert.Throws<ArgumentOutOfRangeException>(() => list.Get(3));
    }

    [Fact]
    public void A_limited_list_takes_nothing_above_a_lowered_maximum()
    {
        var list = new LimitedPoolableReferencesList { Maximum = 3 };
        for (var i = 0; i < 4; i++) list.Add(new SceneObject("minion"));
        Assert.Equal((3, true), (list.GetStored(), list.IsAtMaximum()));
        list.Maximum = 2;
        list.Add(new SceneObject("minion"));
        Assert.Equal((3, true, 0), (list.GetStored(), list.IsAtMaximum(), list.GetAvailable()));
    }

    [Fact]
    public void A_full_reusable_pool_takes_back_the_newest_copy_once()
    {
        var pool = new ReusablePool(template, 2);
        var (a, b) = (pool.Get(), pool.Get());
        Assert.Equal([b, a, null], new[] { pool.Get(), pool.Get(), pool.Get() });
        Assert.Equal(2, b!.Get<PoolableBehaviour>()!.Version);
        pool.Put(a);
        Assert.Same(a, pool.Get());
        pool.SetMaxObjects(4);
        Assert.Equal(3, pool.PooledObjectsCount());
        pool.SetMaxObjects(0);
        GameLoop.Run(1);
        Assert.False(a!.Exists);
    }

    [Fact]
    public void Nothing_is_made_once_the_application_ends()
    {
        var shot = PoolManager.Spawn(template)!;
        GameLoop.Quit();
        Assert.Null(PoolManager.Spawn(template));
        PoolManager.ReturnToPoolOrDestroy(shot);
        Assert.False(shot.ActiveSelf);
    }

    internal sealed class Part : Component, Poolable, ITinted, IFlipped
    {
        public static readonly List<string> Calls = [];

        [NotAuthored] public Action? WhenPooled;

        public Color Tint { get; set; } = Color.White;
        public bool FlipX { get; set; }
        public bool FlipY { get; set; }

        public static string Take()
        {
            var all = string.Join(" ", Calls);
            Calls.Clear();
            return all;
        }

        public void OnSpawned() => Calls.Add(Object.Name + ":spawned");

        public void OnPooled()
        {
            Calls.Add(Object.Name + ":pooled");
            WhenPooled?.Invoke();
        }

        protected override void OnEnable() => Calls.Add(Object.Name + ":enable");

        protected override void OnDisable() => Calls.Add(Object.Name + ":disable");
    }
}
