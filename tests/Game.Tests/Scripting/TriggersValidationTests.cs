using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class TriggersValidationTests
{
    [Fact]
    public void Each_setting_that_is_missing_is_reported_with_its_object()
    {
        GameLoop.Reset();
        var errors = new List<string>();
        Action<LogEntry> note = e => errors.Add($"{e.Where}: {e.Message}");
        Log.Written.Add(note);
        new TriggersValidationCheck().ValidateAllTriggers();
        var action = new SceneObject("Spawn", new SceneObject("Triggers"));
        action.Add<SpawnAction>().text = "set";
        action.SetActive(false);
        new TriggersValidationCheck().ValidateAllTriggers();
        Log.Written.Remove(note);
        Assert.Equal(["Triggers/Spawn (SpawnAction): target not configured.", "Triggers/Spawn (SpawnAction): waves not configured."], errors);
    }

    internal abstract class TargetedAction : Component
    {
        [Authored, TriggerRequiredParameter] internal SceneObject? target;
    }

    internal sealed class SpawnAction : TargetedAction, TriggerValidable
    {
        [TriggerRequiredParameter] public string text = "";
        public void Validate(TriggerValidationContext context) => context.Validated("waves", false);
    }
}
