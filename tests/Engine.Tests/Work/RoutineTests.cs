namespace Quellmarch.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly SceneObject o;
    private readonly Probe worker;
    private readonly List<string> seen = [];

    public RoutineTests()
    {
        o = new SceneObject("worker");
        worker = o.Add<Probe>();
    }

    [Theory]
    [InlineData("component disabled", "routine tween call ownerless")]
    [InlineData("switched off", "tween call ownerless")]
    [InlineData("switched off above", "tween call ownerless")]
    [InlineData("pooled", "ownerless")]
    [InlineData("destroyed", "ownerless")]
    [InlineData("component destroyed", "tween ownerless")]
    public void What_happens_to_the_owner_decides_what_goes_on(string happens, string goesOn)
    {
        var parent = new SceneObject("parent");
        o.Transform.SetParent(parent.Transform);
        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(0.1f);
            seen.Add("routine");
        }
        Work.Start(worker, Steps());
        Tween.MoveX(o, 5, 0.1f).OnComplete(seen.Add, "tween");
        Work.Call(worker, 0.1f, seen.Add, "call");
        Work.Call(0.1f, seen.Add, "ownerless");

        switch (happens)
        {
            case "component disabled": worker.Enabled = false; break;
            case "switched off": o.SetActive(false); break;
            case "switched off above": parent.SetActive(false); break;
            case "pooled": EngineSystems.EndWork(parent); break;
            case "destroyed": o.Destroy(); break;
            case "component destroyed": worker.DestroyNow(); break;
        }
        GameLoop.Run(10);
        Assert.Equal(goesOn, string.Join(" ", seen));
        Assert.Equal(0, Work.Count);
    }

    [Fact]
    public void The_first_part_runs_in_the_call_and_the_next_in_the_following_frame()
    {
        long started = 0, resumed = 0, ended = 0;
        IEnumerator<Wait> Steps()
        {
            started = Time.Frame;
            yield return Wait.Frame;
            resumed = Time.Frame;
            yield return Wait.EndOfFrame;
            ended = Time.Frame;
            yield return Wait.EndOfFrame;
            seen.Add($"{Time.Frame - ended} later");
        }
        worker.During = call =>
        {
            if (call != "frame" || started != 0) return;
            Work.Start(worker, Steps());
            Assert.Equal(Time.Frame, started);
        };
        GameLoop.Run(5);
        Assert.Equal((started + 1, started + 1), (resumed, ended));
        Assert.Equal(["1 later"], seen);
    }

    [Fact]
    public void Waiting_for_physics_skips_the_running_step()
    {
        var steps = new List<long>();
        IEnumerator<Wait> Steps()
        {
            for (; steps.Count < 3;)
            {
                steps.Add(Time.Step);
                Assert.True(Time.InPhysicsStep);
                yield return Wait.Physics;
            }
        }
        worker.During = call => { if (call == "physics" && steps.Count == 0) Work.Start(worker, Steps()); };
        GameLoop.RunSeconds(0.5);
        Assert.Equal([1, 2, 3], steps);
    }

    [Theory]
    [InlineData("seconds", false)]
    [InlineData("no seconds", false)]
    [InlineData("physics", false)]
    [InlineData("frame", true)]
    [InlineData("end of frame", true)]
    [InlineData("real seconds", true)]
    [InlineData("condition", true)]
    public void A_pause_holds_game_time_only(string wait, bool goesOn)
    {
        IEnumerator<Wait> Steps()
        {
            yield return wait switch
            {
                "seconds" => Wait.Seconds(0.1f),
                "no seconds" => Wait.Seconds(0),
                "physics" => Wait.Physics,
                "end of frame" => Wait.EndOfFrame,
                "real seconds" => Wait.RealSeconds(0.1f),
                "condition" => Wait.Until(() => Time.Frame > 5),
                _ => Wait.Frame,
            };
            seen.Add("done");
        }
        GameLoop.Run(1);
        Time.Scale = 0;
        GameLoop.Run(1);
        Work.Start(worker, Steps());
        GameLoop.Run(20);
        Assert.Equal(goesOn, seen.Count == 1);
        Time.Scale = 1;
        GameLoop.Run(10);
        Assert.Single(seen);
    }

    [Fact]
    public void A_routine_goes_on_in_the_frame_in_which_the_awaited_one_ends()
    {
        long innerEnd = 0, outerEnd = 0;
        IEnumerator<Wait> Nothing()
        {
            yield break;
        }
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
            innerEnd = Time.Frame;
        }
        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Work.Start(worker, Nothing()));
            seen.Add("at once");
            yield return Wait.For(Work.Start(worker, Inner()));
            outerEnd = Time.Frame;
            var cancelled = Work.Start(worker, Inner());
            Work.Call(0.01f, Work.Cancel, cancelled);
            yield return Wait.For(cancelled);
            seen.Add("after a cancelled one");
        }
        Work.Start(worker, Outer());
        Assert.Equal(["at once"], seen);
        GameLoop.Run(10);
        Assert.Equal((2, 2), (innerEnd, outerEnd));
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void Switching_off_ends_a_routine_and_the_one_it_waits_for()
    {
        IEnumerator<Wait> Inner()
        {
            while (true) yield return Wait.Frame;
        }
        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Work.Start(worker, Inner()));
            seen.Add("went on");
        }
        Work.Start(worker, Outer());
        GameLoop.Run(2);
        o.SetActive(false);
        GameLoop.Run(2);
        Assert.Empty(seen);
    }

    [Fact]
    public void A_routine_may_end_itself_and_leaves_in_order()
    {
        var id = 0;
        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.Frame;
                Work.Cancel(id);
                seen.Add("still in its part");
                yield return Wait.Frame;
                seen.Add("never");
            }
            finally { seen.Add("left"); }
        }
        id = Work.Start(worker, Steps());
        GameLoop.Run(5);
        Assert.Equal(["still in its part", "left"], seen);
        Assert.False(Work.IsRunning(id));
    }

    [Fact]
    public void An_exception_ends_that_routine_alone()
    {
        Log.ErrorsAreFatal = false;
        IEnumerator<Wait> Steps(string name)
        {
            yield return Wait.Frame;
            if (name == "bad") throw new InvalidOperationException("broken");
            seen.Add(name);
        }
        Work.Start(worker, Steps("bad"));
        Work.Start(worker, Steps("good"));
        GameLoop.Run(3);
        Assert.Equal(["good"], seen);
        var entry = Assert.Single(Logged);
        Assert.Equal(("broken", "worker (Probe)"), (entry.Message, entry.Where));
    }
}
