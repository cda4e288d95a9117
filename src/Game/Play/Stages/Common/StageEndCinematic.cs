using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The last film of a stage, during which the director is switched off. When the film is over, the stage is won.</summary>
public abstract class StageEndCinematic : CinematicAnimatorScript, StageCinematic
{
    private readonly HiddenArmy army = new();
    private TriggerLogicCampaign? director;

    public virtual void Play()
    {
        if (director != null) return;
        director = TriggerLogic.Current as TriggerLogicCampaign;
        if (director == null) return;
        director.Enabled = false;
        director.Object.SetActive(false);
    }

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        CinematicHelperMethods.SetCinematicMode(true);
        GenericLogic.DestroyAllObjectiveIndicators();
        GenericLogic.DisableAllTriggers();
    }

    public override void EndCinematicMode()
    {
        army.Show();
        if (director != null) director.Object.SetActive(true);
        CinematicHelperMethods.SetCinematicMode(false);
        base.EndCinematicMode();
        GenericLogic.Victory(delay: 0, stopMovingUnits: true);
    }

    /// <summary>The army stays hidden until the film is over.</summary>
    protected void HideArmy() => army.Hide();
}
