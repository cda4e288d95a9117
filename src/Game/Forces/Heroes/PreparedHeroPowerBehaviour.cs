using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>A power that takes effect in the course of its clip. If the hero is interrupted before that, he keeps the charge.</summary>
public abstract class PreparedHeroPowerBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>True until it takes effect.</summary>
    protected bool IsPreparing { get; private set; }

    public override void EndPower()
    {
        base.EndPower();
        IsPreparing = false;
    }

    protected override void StartPower() => IsPreparing = true;

    /// <summary>Only called if the hero is alive.</summary>
    protected abstract void Act();

    /// <summary>Called when something more important has interrupted him.</summary>
    protected virtual void OnInterrupted() => Recharge();

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!IsPreparing || animator!.IsPlaying(specialClip!)) return;
        IsPreparing = false;
        OnInterrupted();
    }

    /// <summary>Derived classes call this when the moment has come. Other clips don't count.</summary>
    protected void FinishPreparing(Clip clip)
    {
        if (!IsPreparing || clip != specialClip) return;
        IsPreparing = false;
        if (CanAct) Act();
    }
}
