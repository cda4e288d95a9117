using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>Events, their listeners, and the lists that they run.</summary>
public sealed class EventTests
{
    private readonly TriggerProcessor processor;
    private readonly List<string> heard = [];

    public EventTests()
    {
        _ = new Field();
        processor = new SceneObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID).Add<TriggerProcessorScript>();
    }

    [Fact]
    public void What_is_raised_too_soon_is_dropped_and_the_last_firing_ends_it()
    {
        var alarm = GenericLogic.CreateTriggerEvent("Alarm");
        alarm.times = 2;
        for (var i = 0; i < 50; i++) // every tenth of a second
        {
            alarm.RaiseTriggerEvent();
            GameLoop.RunSeconds(0.1);
        }
        Assert.Equal((2, false), (alarm.GetTimesTriggered(), alarm.Object.ActiveSelf));
        alarm.EnableTrigger();
        Assert.False(alarm.Object.ActiveSelf);
    }

    [Fact]
    public void One_that_is_switched_on_again_asks_all_its_detectors()
    {
        var clock = TriggerLogic.CreateTimeTrigger("Clock", 1);
        clock.eventCooldown.total = 0;
        GameLoop.RunSeconds(1.5);
        var late = clock.Object.Add<TimeTrigger>();
        late.Configure(0.2f);
        clock.AddTrigger(late);
        clock.SetTriggerEnabled(true);
        GameLoop.RunSeconds(1.2);
        Assert.Equal((2, late), (clock.GetTimesTriggered(), clock.GetCurrentTrigger()));
    }

    [Fact]
    public void Handlers_may_raise_others_and_fail()
    {
        Log.ErrorsAreFatal = false;
        var (outer, inner) = (GenericLogic.CreateTriggerEvent("outer"), GenericLogic.CreateTriggerEvent("inner"));
        processor.RegisterHandler(new Handler(e =>
        {
            if (e == outer) inner.RaiseTriggerEvent();
            throw new InvalidOperationException("as expected");
        }));
        processor.RegisterHandler(new Handler(e => heard.Add($"{e.GetEventName()} in {TriggerLogicDebug.CurrentTrigger!.GetEventName()}")));
        outer.RaiseTriggerEvent();
        Assert.Equal(["inner in inner", "outer in outer"], heard);
        Assert.Equal((null, 0), (TriggerLogicDebug.CurrentTrigger, outer.times));
    }

    [Fact]
    public void A_table_of_handlers_only_answers_to_the_events_in_it()
    {
        var table = new TriggerHandlersContainer();
        table.AddTriggerHandler("Alarm", _ => heard.Add("Alarm"), count: 1);
        processor.RegisterHandler(table);
        var (alarm, other) = (GenericLogic.CreateTriggerEvent("Alarm"), GenericLogic.CreateTriggerEvent("Other"));
        Assert.Equal((1, 0), (CountAnswers(alarm), CountAnswers(other)));
        other.RaiseTriggerEvent();
        alarm.RaiseTriggerEvent();
        Assert.Equal(["Alarm"], heard);
        Assert.Equal(0, CountAnswers(alarm));

        int CountAnswers(TriggerEvent fired)
        {
            var answers = new List<TriggerProcessorHandler>();
            processor.CollectHandlers(fired, answers);
            return answers.Count;
        }
    }

    [Fact]
    public void A_list_runs_as_often_as_asked_and_can_be_stopped_by_its_own_actions()
    {
        var list = Template.Build("List", o =>
        {
            o.Add<TriggerWithActions>();
            o.Add<TriggerActionsExecutor>();
            var actions = new SceneObject("Actions", o);
            new SceneObject("Begin", actions).Add<Note>();
            new SceneObject("Wait", actions).Add<TriggerWaitAction>().time = 1;
            var group = new SceneObject("Group", actions);
            group.Add<TriggerActionsGroup>();
            new SceneObject("End", group).Add<Note>();
            new SceneObject("Never", group).Add<Note>();
        }).Instantiate();
        var notes = new List<Note>();
        list.GetAllInChildren(notes);
        notes.ForEach(note => note.Said = heard);
        var executor = list.Get<TriggerActionsExecutor>()!;
        for (var i = 0; i < 3; i++) list.Get<TriggerWithActions>()!.RaiseTriggerEvent();
        notes[1].Done = () =>
        {
            if (heard.Count > 4) executor.StopExecution();
        };
        Assert.Equal((3, "Wait"), (executor.PendingExecutionTimes, executor.CurrentAction!.Object.Name));
        GameLoop.RunSeconds(5);
        Assert.Equal(["Begin", "End", "Never", "Begin", "End"], heard);
        Assert.False(executor.IsRunning);
    }

    [Fact]
    public void Waiting_allocates_nothing()
    {
        var ford = Template.Build("Ford", o =>
        {
            o.Add<TriggerWithActions>();
            o.Add<TriggerActionsExecutor>();
            o.Add<RegionTrigger>().range = 100;
            o.Add<TimeTrigger>().cooldown.total = 0.1f;
            new SceneObject("Never", new SceneObject("Conditions", o)).Add<TriggerOrCondition>();
        });
        for (var i = 0; i < 20; i++) ford.Instantiate();
        Field.AddUnit(Players.PLAYER_0);
        GameLoop.RunSeconds(2);
        Assert.Equal(0, Allocated.By(() => GameLoop.RunSeconds(5)));
    }

    internal sealed class Note : TriggerAction
    {
        public List<string> Said { get; set; } = [];
        public Action? Done { get; set; }

        public override bool Perform()
        {
            Said.Add(Object.Name);
            Done?.Invoke();
            return true;
        }
    }

    private sealed class Handler(Action<TriggerEvent> answer) : TriggerProcessorHandler
    {
        public void Handle(TriggerEvent triggerEvent) => answer(triggerEvent);
    }
}
