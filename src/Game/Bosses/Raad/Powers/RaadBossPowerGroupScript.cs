using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The charges that the boss of the Raad calls and fires together: those below this object.</summary>
public class RaadBossPowerGroupScript : Component
{
    /// <summary>By which he shows what he calls.</summary>
    public RaadBossPowerType powerType;

    public RaadBossPowerPosition powerPosition;

    /// <summary>Each charge fires by itself as soon as it is ripe, and he doesn't feel it when one is broken.</summary>
    public bool autoFire;

    public bool playCastLoopSound;
    [NameOf("sound")] public string soundNameCastLoop = "RaadBossPowerCastLoopSound";

    protected readonly List<RaadBossPowerBaseScript> powers = [];

    private readonly Action<RaadBossPowerBaseScript> completed, aborted;
    private bool initialized;
    private Action<RaadBossPowerBaseScript>? loadCompletedCallback, loadAbortedCallback;
    private IAudiable castLoopSound = null!; // from its creation on

    public RaadBossPowerGroupScript() => (completed, aborted) = (HandlePowerLoadCompleted, HandlePowerLoadAborted);

    /// <summary>Charges that were started and have neither been broken nor fired nor stopped.</summary>
    public int LoadingCount { get; private set; }

    /// <summary>Its charges are still on their way to their places.</summary>
    public virtual bool IsSpawning => false;

    public List<RaadBossPowerBaseScript> GetPowers() => powers;

    /// <summary>Seconds until all have appeared.</summary>
    public virtual float GetSpawnPowerDuration() => 0;

    /// <summary>Seconds for which the longest attack lasts.</summary>
    public float GetAttackDuration()
    {
        var longest = 0f;
        foreach (var charge in powers) longest = Math.Max(longest, charge.GetAttack().GetAttackDuration());
        return longest;
    }

    /// <summary>Of the ripest, from 0 to 1.</summary>
    public float GetCurrentCharge()
    {
        var ripest = 0f;
        foreach (var charge in powers) ripest = Math.Max(ripest, charge.GetCurrentCharge());
        return ripest;
    }

    /// <summary>Finds its charges, once.</summary>
    public virtual void Init()
    {
        if (initialized) return;
        initialized = true;
        Object.GetAllInChildren(powers);
        for (var i = 0; i < powers.Count; i++) powers[i].index = i;
    }

    /// <summary>Before each call.</summary>
    public virtual void ConfigurePowers() { }

    public virtual void StartLoading(Action<RaadBossPowerBaseScript> loadCompleted, Action<RaadBossPowerBaseScript> loadAborted)
    {
        LoadingCount = 0;
        foreach (var charge in powers)
        {
            if (!charge.Object.ActiveInScene) continue;
            charge.EventLoadCompleted.Add(completed);
            charge.EventLoadAborted.Add(aborted);
            charge.autoFire = autoFire;
            charge.StartLoading();
            LoadingCount++;
        }
        if (LoadingCount == 0) return;
        (loadCompletedCallback, loadAbortedCallback) = (loadCompleted, loadAborted);
        if (!playCastLoopSound) return;
        castLoopSound.ResetPitch();
        castLoopSound.Play(Transform);
    }

    public void StopLoading()
    {
        ForEachPower(static (group, charge) => group.StopPowerLoading(charge));
        loadCompletedCallback = loadAbortedCallback = null;
        LoadingCount = 0;
    }

    /// <summary>Fires what is ripe.</summary>
    /// <param name="forced">Unripe ones too.</param>
    public virtual void FirePower(bool forced)
    {
        if (forced) ForEachPower(static (_, charge) => charge.Fire());
        else ForEachPower(static (_, charge) =>
        {
            if (charge.IsLoaded()) charge.Fire();
        });
    }

    public virtual void StopPowerLoading(RaadBossPowerBaseScript charge)
    {
        StopCounting(charge);
        charge.StopLoading();
    }

    public virtual void DestroyPowers() => ForEachPower(static (_, charge) => charge.DestroyPower());

    /// <summary>Nobody will see how its charges wind down, so they are done with it.</summary>
    public virtual void EndPowers() => ForEachPower(static (_, charge) => charge.EventDestroyCompleted.Raise(charge));

    public void StopCastLoopSound()
    {
        if (castLoopSound.IsPlaying()) castLoopSound.FadeAndStop();
    }

    protected override void OnCreate() => castLoopSound = new AudioHandlerSoundGroup(soundNameCastLoop);

    protected override void OnPhysicsStep()
    {
        if (LoadingCount > 0 && castLoopSound.IsPlaying()) castLoopSound.UpdatePitch(1 + 2 * GetCurrentCharge());
    }

    private void HandlePowerLoadCompleted(RaadBossPowerBaseScript charge)
    {
        if (charge.autoFire)
        {
            StopCounting(charge);
            charge.Fire();
        }
        loadCompletedCallback?.Invoke(charge);
    }

    private void HandlePowerLoadAborted(RaadBossPowerBaseScript charge)
    {
        StopPowerLoading(charge);
        charge.DestroyPower();
        loadAbortedCallback?.Invoke(charge);
    }

    private void StopCounting(RaadBossPowerBaseScript charge)
    {
        charge.EventLoadCompleted.Remove(completed);
        charge.EventLoadAborted.Remove(aborted);
        if (--LoadingCount < 1) StopCastLoopSound();
    }

    /// <summary>A charge may leave the group at its turn.</summary>
    private void ForEachPower(Action<RaadBossPowerGroupScript, RaadBossPowerBaseScript> act)
    {
        for (var i = 0; i < powers.Count;)
        {
            var charge = powers[i];
            act(this, charge);
            if (i < powers.Count && ReferenceEquals(powers[i], charge)) i++;
        }
    }
}
