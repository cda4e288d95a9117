using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>While this is on, the player can see from far away that the console isn't theirs, or won't be for long.</summary>
[Requires(typeof(CapturableScript))]
public sealed class ConsoleMark : Component
{
    /// <summary>How many seconds a warning stays.</summary>
    public float warning = 15;

    /// <summary>Small if the console isn't the goal itself.</summary>
    public MissionsManager.IndicatorType indicatorType = MissionsManager.IndicatorType.Normal;

    private CapturableScript console = null!;
    private PoolableStructReference<ObjectiveIndicatorScript> mark;
    private float warned;

    /// <summary>Called when someone is on the way to the console. Those who come from far away need a longer warning than usual.</summary>
    public void Warn(float seconds = 0) => warned = Math.Max(seconds, warning);

    protected override void OnCreate() => console = Get<CapturableScript>()!;

    protected override void OnPhysicsStep()
    {
        warned -= Time.Delta;
        var isNeeded = console.currentPlayer != Players.PLAYER_0 || warned > 0;
        if (isNeeded == (mark.Reference != null)) return;
        if (!isNeeded) Remove();
        else if (TriggerLogic.Current is TriggerLogicCampaign stage)
        {
            mark.Reference = stage.MissionsManager.ShowObjectiveIndicator(Object, objective: null, indicatorType);
            mark.Reference?.IsForAnyGoal = true;
        }
    }

    protected override void OnDisable() => Remove();

    private void Remove()
    {
        mark.Reference?.Hide();
        mark.Reference = null;
    }
}
