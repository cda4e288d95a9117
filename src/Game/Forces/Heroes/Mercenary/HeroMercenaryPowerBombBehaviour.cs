using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Plants a bomb at his feet. A second use detonates it from any distance. Otherwise its fuse does.</summary>
public sealed class HeroMercenaryPowerBombBehaviour : EventHeroPowerBehaviour
{
    [Carries(typeof(HeroMercenaryBombScript))] public Template bombTemplate = null!;

    /// <summary>Where his hand places it when he looks to the right.</summary>
    public Vector2 bombOffset;

    [NameOf("sound")] public string armingBombSoundName = "";
    [NameOf("sound")] public string armedBombSoundName = "";

    private readonly Accumulator armingCooldown = new() { total = 2 };
    private IAudiable armingBombSound = null!, armedBombSound = null!;
    private Configuration? settings;
    [PerUse] private HeroMercenaryBombScript? bomb; // the bomb on the field
    private bool isArmingBomb;

    public override bool IsActivating() => isArmingBomb || base.IsActivating();

    /// <summary>Only one bomb at a time.</summary>
    public override bool CanInvoke() => !IsPreparing && base.CanInvoke();

    public override bool IsReadyForUse() => bomb != null || base.IsReadyForUse();

    /// <summary>He walks on while he detonates it.</summary>
    public override bool ShouldStopRunningAction() => bomb == null && base.ShouldStopRunningAction();

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        settings = specialConfiguration;
        armingCooldown.total = specialConfiguration.GetFloat("bombArmingTime");
    }

    /// <summary>False if it detonates a bomb, because that takes no time.</summary>
    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        if (bomb == null) return base.InvokeSpecial(handler);
        EventOnPowerUsed.Raise(Object);
        DetonateBomb();
        return false;
    }

    public void DetonateBomb()
    {
        if (bomb != null) bomb.ExplodeAndDamage();
    }

    public override void EndPower()
    {
        if (bomb == null) base.EndPower(); // otherwise the power is in use until the bomb has exploded
        StopArming();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        armingBombSound = new AudioHandlerSoundGroup(armingBombSoundName);
        armedBombSound = new AudioHandlerSoundGroup(armedBombSoundName);
    }

    protected override void StartPower()
    {
        base.StartPower();
        isArmingBomb = true;
        armingCooldown.Deplete();
        armingBombSound.Play(Transform);
    }

    protected override void OnInterrupted()
    {
        base.OnInterrupted();
        StopArming();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!isArmingBomb) return;
        armingCooldown.Increase(Time.Delta);
        if (!armingCooldown.IsFull()) return;
        StopArming();
        armedBombSound.Play(Transform);
    }

    protected override void Act()
    {
        var planted = PoolManager.Spawn(bombTemplate);
        if (planted == null) return;
        var side = animator!.Sprite!.FlipX ? -1 : 1;
        planted.Transform.Place((Transform.Position.ToVector2() + bombOffset * new Vector2(side, 1)).ToVector3());
        bomb = planted.Get<HeroMercenaryBombScript>()!;
        bomb.EventBombExploded.Add(HandleBombExploded);
        bomb.Init(targetable!.Player, settings!);
    }

    private void HandleBombExploded(HeroMercenaryBombScript exploded)
    {
        exploded.EventBombExploded.Remove(HandleBombExploded);
        if (exploded != bomb) return;
        bomb = null;
        StopArming();
        base.EndPower();
    }

    private void StopArming()
    {
        isArmingBomb = false;
        armingBombSound.Stop();
    }
}
