using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>
/// A tower's specials: one for each icon in <see cref="quickMenuSpriteNames"/>. After they are bought, they recharge independently. The
/// tower uses them in turn, so that one that is always ready doesn't prevent the use of the others.
/// </summary>
public partial class TowerSpecialsController : Component, SpecialsContainer, Poolable, IConfigurationReceiver
{
    private TowerSpecialState[] specials = [];
    private ArmyPlayerController? player;
    private HealthBehaviour? health;
    private Configuration? settings;
    private int lastSpecial;

    private ArmyPlayerController? Player
    {
        get
        {
            if (player == null) player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
            return player;
        }
    }

    public int Count => specials.Length;

    public TowerSpecialState GetSpecial(int special) => specials[special];

    public bool IsSpecialReady(int special) => specials[special].IsReady;

    public bool IsActive(int special) => specials[special].currentLevel > 0;

    /// <summary>The next special in turn if it is ready, otherwise the next one that is; −1 if none is.</summary>
    public int GetAvailableSpecial()
    {
        for (var i = 1; i <= Count; i++)
            if (specials[(i + lastSpecial) % Count] is { IsReady: true } next) return next.special;
        return -1;
    }

    /// <summary>Called after the special was used; it has to recharge.</summary>
    public void ConsumeSpecial(int special)
    {
        specials[special].cooldown.Deplete();
        lastSpecial = special;
    }

    /// <summary>Skips the special whose turn it is.</summary>
    public void MoveLastSpecialNext() => lastSpecial = (lastSpecial + 1) % Count;

    public void EquipAllSpecialsForFree()
    {
        foreach (var state in specials)
        {
            if (state.currentLevel >= state.maxLevels) continue;
            state.currentLevel = state.maxLevels - 1;
            Upgrade(state.special, consumeEnergy: false);
        }
    }

    public void Upgrade(int special) => Upgrade(special, consumeEnergy: true);

    public void Upgrade(int special, bool consumeEnergy)
    {
        var state = specials[special];
        if (state.currentLevel >= state.maxLevels) return;
        if (consumeEnergy && Player is { Exists: true } buyer) buyer.ConsumeEnergy(state.GetPrice(), spent: true);
        if (settings?.GetConfiguration(KeyOf(special), null) is { } block)
        {
            Configure(state, block);
            ConfigureUpgrade(block, special);
        }
        state.currentLevel++;
        if (consumeEnergy) OnUpgraded();
    }

    public virtual void OnSpawned()
    {
        if (Player is { Exists: true } owner && owner.PlayWithAllTowerSpecials) EquipAllSpecialsForFree();
    }

    public virtual void OnPooled()
    {
        lastSpecial = 0;
        foreach (var state in specials) state.currentLevel = 0;
    }

    public void OnConfiguration(Configuration configuration)
    {
        settings = configuration;
        foreach (var state in specials)
            if (configuration.GetConfiguration(KeyOf(state.special), null) is { } block) Configure(state, block);
    }

    /// <summary>Called when the player has paid for another level.</summary>
    protected virtual void OnUpgraded() { }

    /// <summary>Increases the tower's health but keeps its percentage. Subclasses upgrade their weapons too.</summary>
    protected virtual void ConfigureUpgrade(Configuration special, int number)
    {
        if (health == null || !special.HasValue("hitpointsPerLevel")) return;
        var share = health.GetFactor();
        health.initHealth += special.GetFloatFromArray("hitpointsPerLevel", GetLevel(number));
        health.SetFactor(share);
    }

    protected override void OnCreate()
    {
        specials = [.. quickMenuSpriteNames.Select(static (_, special) => new TowerSpecialState(special))];
        health = GetInChildren<HealthBehaviour>();
        towerType = Get<TowerScript>() is { } tower ? tower.towerType : TowerType.OTHER;
    }

    protected override void OnPhysicsStep()
    {
        foreach (var state in specials)
            if (state.currentLevel > 0) state.cooldown.Increase(Time.Delta);
    }

    /// <summary>The name of the special's block in the tower's settings.</summary>
    public static string KeyOf(int special) => $"special{special + 1}";

    private void Configure(TowerSpecialState state, Configuration block)
    {
        state.cooldown.total = block.GetFloatFromArray("cooldown", state.currentLevel);
        state.cooldown.Fill();
        state.prices = new int[block.GetItemsCount<int>("cost")];
        block.GetIntArray("cost", state.prices);
        if (Player is { Exists: true } owner) state.maxLevels = owner.towerSpecialsMaxLevel;
        if (block.GetBool("locked", false)) state.locked = true;
    }
}
