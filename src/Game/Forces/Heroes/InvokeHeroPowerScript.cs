using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Lets buttons and keys use one of the hero's powers. If he has to stand still for it, this action ends what he was doing, also his
/// walk, and keeps him busy until the power is completed. A hero has one of these for each power, in the order of their buttons.
/// </summary>
public class InvokeHeroPowerScript : ActionBehaviour, HeroPower, HeroPowerHandler, HeroEvents, IConfigurationReceiver
{
    [NameOf("text")] public const string NotLanded = "REFUSED_HERO_NOT_LANDED";

    public string actionName = "Invoke power";
    public HeroPowerBehaviour heroSpecial = null!;

    /// <summary>The key of the power's block in the hero's settings. If it is empty, the power gets all of the settings.</summary>
    public string configurationKey = "";

    private DisableActionScript? disableAction;
    private bool heroDeploying;
    private bool isShut; // true if the power's settings are missing

    public bool IsBeingUsed => heroSpecial.IsBeingUsed();
    public bool IsCharged => heroSpecial.IsCharged();
    public float CurrentCharge => heroSpecial.GetCurrentCharge();
    public bool IsToggableAndUnloads => heroSpecial.IsToggableAndUnloads();
    public virtual bool IsActivating => heroSpecial.IsActivating();

    public string Obstacle => isShut || IsBeingUsed ? ""
        : IsAway ? NotLanded
        : !Object.ActiveInScene || !heroSpecial.IsReadyForUse() ? ""
        : !CanInterrupt() && actions!.RunningAction is InvokeHeroPowerScript ? HeroPowerBehaviour.OneAtATime
        : heroSpecial.Obstacle;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override string GetActionName() => actionName;

    public override bool Run() => isActive;

    public virtual void OnHeroSpecialFinished() => isActive = false;

    public virtual bool CanInvoke() => !isShut && Object.ActiveInScene && CanInterrupt() && heroSpecial.IsReadyForUse()
        && !IsAway && heroSpecial.CanInvoke();

    public virtual bool InvokeSpecial(Vector2 position)
    {
        if (isShut || !CanInterrupt()) return false;
        // Set before the power begins, because a power that is completed immediately already needs it.
        var holds = heroSpecial.ShouldStopRunningAction();
        if (holds)
        {
            if (!heroSpecial.KeepsGoal) EndWalk();
            if (Exists(actions)) actions.StopRunningAction(this);
            isActive = true;
        }
        if (heroSpecial.InvokeSpecial(this)) return true;
        if (holds) isActive = false;
        return false;
    }

    public virtual void OnHeroDeploy() => heroDeploying = true;

    public virtual void OnHeroDeployCompleted() => heroDeploying = false;

    public virtual void OnHeroRecall() { }

    /// <summary>If the settings are missing, the power can't be used, but the hero can still fight.</summary>
    public virtual void OnConfiguration(Configuration configuration)
    {
        var block = configurationKey.Length == 0 ? configuration : configuration.GetConfiguration(configurationKey, null);
        isShut = block == null;
        if (block != null) heroSpecial.Configure(block);
        else Log.Error($"{Object.Name}: Configuration key {configurationKey}not found on GameSettings.", this);
    }

    protected override void OnCreate() => disableAction = Get<DisableActionScript>();

    /// <summary>He waits to be deployed, or is about to land.</summary>
    private bool IsAway => heroDeploying || disableAction != null && disableAction.IsDisabled;

    /// <summary>His place becomes his destination. Otherwise a pet or somebody with blades would go on to the old one later.</summary>
    private void EndWalk()
    {
        if (!Exists(actions) || actions.RunningAction is not ChangeRallyPointBehaviourBase) return;
        if (Get<SquadMemberBehaviour>() is { squad: { Exists: true } squad }) squad.StopSquad();
    }

    private bool CanInterrupt() => !Exists(actions) || actions.CanStopRunningAction(this);
}
