using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>While it stands, its player can store more energy. When it is destroyed, that energy explodes.</summary>
public sealed partial class PowerAccumulatorArmingScript : Component, PowerInstance, Poolable
{
    /// <summary>Plays the arrival.</summary>
    public SpriteAnimator animator = null!;
    public SceneObject spawnAnimObject = null!;

    /// <summary>Shown after the arrival.</summary>
    public SceneObject modelObject = null!;

    [NameOf("clip")] public string spawnClipName = "";

    /// <summary>The players whose units are hit by the explosion.</summary>
    public List<string> targetTeams = [];

    [Setting("damage?")] private readonly Damage explosionDamage = new();
    [Setting("damage?")] private readonly TargetSearcherParams searcherParams = new();
    private readonly Action<SpriteAnimator, Clip> onArrived;
    private Clip spawnClip = null!;
    private PlayerControllerBase? player;
    [Setting("energyIncrement?")] private float energyIncrement;
    private float energyGiven;

    public PowerAccumulatorArmingScript() => onArrived = (_, _) => ShowArrival(false);

    public void Init()
    {
        animator.PlayFromFrame(spawnClip, 0);
        // This can't be done earlier, because pools are filled before there are any players.
        if (player == null && UniqueGameObjects.GetWorld() is { } world)
            player = world.GetPlayerController(Get<TargetableBehaviour>()!.playerName);
        if (player == null || player.energy == null) return;
        energyGiven = energyIncrement;
        player.energy.IncreaseTotal(energyGiven);
        player.energy.totalEnergyWithoutStock = 0;
    }

    /// <summary>Does nothing, because it stays until it is destroyed.</summary>
    public void RemoveFromBattle() { }

    public void OnSpawned() => ShowArrival(true);

    public void OnPooled() => TakeEnergyBack();

    protected override void OnCreate()
    {
        spawnClip = SpriteCache.Instance.GetAnimation(spawnClipName);
        Get<HealthBehaviour>()!.EventDeath.Add(_ => Explode());
    }

    protected override void OnEnable() => animator.Completed.Add(onArrived);

    protected override void OnDisable() => animator.Completed.Remove(onArrived);

    private void ShowArrival(bool arriving)
    {
        spawnAnimObject.SetActive(arriving);
        modelObject.SetActive(!arriving);
    }

    private void Explode()
    {
        TakeEnergyBack();
        Utils.DoDamage(Object, Transform.Position with { Z = 0 }, new DamageParameter { damage = explosionDamage, targetPlayers = targetTeams });
    }

    private void TakeEnergyBack()
    {
        if (energyGiven > 0 && player != null && player.energy != null) player.energy.DecreaseTotal(energyGiven);
        energyGiven = 0;
    }
}
