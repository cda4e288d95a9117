using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>While it is on, the player sees from afar that this console isn't his, or won't be for long.</summary>
[Requires(typeof(CapturableScript))]
public sealed class ConsoleMark : Component
{
    /// <summary>Seconds for which a warning stays.</summary>
    public float warning = 15;

    private CapturableScript console = null!; // from its creation on
    private PoolableStructReference<ObjectiveIndicatorScript> mark;
    private float warned;

    /// <summary>Somebody is on his way to it.</summary>
    public void Warn() => warned = warning;

    protected override void OnCreate() => console = Get<CapturableScript>()!;

    protected override void OnPhysicsStep()
    {
        warned -= Time.Delta;
        var isNeeded = console.currentPlayer != Players.PLAYER_0 || warned > 0;
        if (isNeeded == (mark.Reference != null)) return;
        if (!isNeeded) Remove();
        else if (TriggerLogic.Current is TriggerLogicCampaign stage)
            mark.Reference = stage.MissionsManager.ShowObjectiveIndicator(Object, objective: null);
    }

    protected override void OnDisable() => Remove();

    private void Remove()
    {
        if (mark.Reference is var shown && shown != null) shown.Hide();
        mark.Reference = null;
    }
}
