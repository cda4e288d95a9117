using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Searches twice per second for the units affected by an effect on the ground.</summary>
public sealed class AreaEffect
{
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME };
    private readonly List<TargetableBehaviour> targetList = [];
    private Action<AreaEffect, TargetableBehaviour>? applyEffectCallback;

    public bool Active { get; set; }

    /// <summary>The center.</summary>
    public Transform? Transform { get; set; }

    public float Range { get; set; }
    public PlayerFlags TargetPlayerFlags { get; set; }
    public MovementSpaceType MovementSpaceType { get; set; } = MovementSpaceType.All;
    public TargetType TargetType { get; set; } = TargetType.All;

    /// <summary>The target players by name.</summary>
    public List<string> TargetPlayers
    {
        set => TargetPlayerFlags = Players.GetPlayerFlags(value);
    }

    /// <summary>The next step searches immediately.</summary>
    public void Init() => findTargetsCooldown.Fill();

    public void Configure(Action<AreaEffect, TargetableBehaviour>? applyEffectCallback)
    {
        this.applyEffectCallback = applyEffectCallback;
        findTargetsCooldown.Fill();
    }

    public void Process(float dt)
    {
        if (!Active) return;
        findTargetsCooldown.Increase(dt);
        if (!findTargetsCooldown.IsFull()) return;
        findTargetsCooldown.Reset();
        Apply();
    }

    // All units are collected before the effect is applied, because it can kill units, and these leave the search trees immediately.
    private void Apply()
    {
        if (applyEffectCallback == null) return;
        targetList.Clear();
        Utils.CollectTargetsInArea(TargetPlayerFlags, new TargetsFilter
        {
            areaCenter = Transform!.Position.ToVector2(),
            range = Range,
            targets = targetList,
            movementSpaceType = MovementSpaceType,
            targetType = TargetType,
        });
        foreach (var target in targetList) applyEffectCallback(this, target);
    }
}
