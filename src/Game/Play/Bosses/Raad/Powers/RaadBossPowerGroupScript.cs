using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The charges that the boss of the Raad calls and fires together. They are the children of this object.</summary>
public class RaadBossPowerGroupScript : Component
{
    /// <summary>Decides how he moves when he calls this group.</summary>
    public RaadBossPowerType powerType;

    public RaadBossPowerPosition powerPosition;

    /// <summary>Each charge fires by itself as soon as it is full, and the boss isn't hurt when one is destroyed.</summary>
    public bool autoFire;

    public bool playCastLoopSound;
    [NameOf("sound")] public string soundNameCastLoop = "RaadBossPowerCastLoopSound";

    protected readonly List<RaadBossPowerBaseScript> powers = [];

    private readonly Action<RaadBossPowerBaseScript> completed, aborted;
    private bool initialized;
    private Action<RaadBossPowerBaseScript>? loadCompletedCallback, loadAbortedCallback;
    private IAudiable castLoopSound = null!;

    public RaadBossPowerGroupScript() => (completed, aborted) = (HandlePowerLoadCompleted, HandlePowerLoadAborted);

    /// <summary>The number of charges that are filling up or full.</summary>
    public int LoadingCount { get; private set; }

    /// <summary>True while the charges are still on their way to their places.</summary>
    public virtual bool IsSpawning => false;

    public List<RaadBossPowerBaseScript> GetPowers() => powers;

    /// <summary>Seconds until all charges have appeared.</summary>
    public virtual float GetSpawnPowerDuration() => 0;

    /// <summary>The duration of the longest attack in seconds.</summary>
    public float GetAttackDuration()
    {
        var longest = 0f;
        foreach (var charge in powers) longest = Math.Max(longest, charge.GetAttack().GetAttackDuration());
        return longest;
    }

    /// <summary>The value of the fullest charge, from 0 to 1.</summary>
    public float GetCurrentCharge()
    {
        var fullest = 0f;
        foreach (var charge in powers) fullest = Math.Max(fullest, charge.GetCurrentCharge());
        return fullest;
    }

    /// <summary>Finds its charges. Only does so once.</summary>
    public virtual void Init()
    {
        if (initialized) return;
        initialized = true;
        Object.GetAllInChildren(powers);
        for (var i = 0; i < powers.Count; i++) powers[i].index = i;
    }

    /// <summary>Called before each use.</summary>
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

    /// <summary>Fires the charges that are full.</summary>
    /// <param name="forced">Also fires those that aren't full yet.</param>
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

    /// <summary>No one will see the charges disappear, so they are finished immediately.</summary>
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

    /// <summary>A charge can leave the group when it is its turn.</summary>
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
