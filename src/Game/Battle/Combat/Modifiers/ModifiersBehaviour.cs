using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>The modifiers on a unit. In all of their callbacks, modifiers can add and remove others, and remove themselves.</summary>
public sealed partial class ModifiersBehaviour : Component, Poolable
{
    private static readonly ModifiersPool scenePool = new ModifiersPoolFromSingleton();

    public HealthBehaviour? health;

    /// <summary>A component of the unit or a data asset.</summary>
    [Authored] internal ModifierResistance? _modifiersResistanceDelegate;

    private readonly List<Modifier> modifiers = new(4);    // in the order in which they were added
    private readonly List<Modifier> addModifiers = new(4); // for the next physics step
    private readonly List<Modifier> refreshModifiers = [];
    private readonly List<Modifier> tempModifiers = [];
    private ModifiersPool modifiersPool = scenePool;
    private int modifierLock;

    /// <summary>Counted: each caller that sets it to false has to set it to true again, once.</summary>
    public bool CanReceiveModifier
    {
        get => modifierLock < 1;
        set => modifierLock += value ? -1 : 1;
    }

    public void SetModifiersPool(ModifiersPool modifiersPool) => this.modifiersPool = modifiersPool;

    /// <summary>Adds or refreshes a modifier in the next physics step. The caller has to configure the returned modifier immediately.</summary>
    public T AddModifier<T>(string? identifier) where T : Modifier, new()
    {
        if (GetModifier(identifier) is T known)
        {
            refreshModifiers.Add(known);
            return known;
        }
        var added = modifiersPool.Spawn<T>();
        added.Identifier = identifier;
        addModifiers.Add(added);
        return added;
    }

    /// <summary>Adds or refreshes the modifier now. Returns false if the unit rejects it.</summary>
    public bool ApplyModifier(Modifier modifier)
    {
        // A modifier that was removed earlier may already be reused, so a reference to it is no longer valid.
        if (modifier.IsPooled || modifier.Carrier != null && modifier.Carrier != this) return false;
        if (!CanAddModifier(modifier))
        {
            if (modifier.Carrier == null) Release(modifier);
            return false;
        }
        if (modifier.Carrier == null) Attach(modifier);
        else modifier.OnRefresh(this);
        return true;
    }

    public bool CanAddModifier(Modifier modifier) =>
        (health == null || health.IsAlive()) && Object.ActiveInScene && CanReceiveModifier
        && !(Exists(_modifiersResistanceDelegate) && _modifiersResistanceDelegate.Resists(modifier));

    public void RemoveModifier(Modifier modifier)
    {
        if (modifier.Carrier == this) Detach(modifier);
        else if (addModifiers.Contains(modifier)) Release(modifier);
    }

    public void RemoveModifier(string identifier)
    {
        if (GetModifier(identifier) is { } modifier) RemoveModifier(modifier);
    }

    public void RemoveAllModifiers()
    {
        if (modifiers.Count + addModifiers.Count == 0) return;
        CanReceiveModifier = false; // some modifiers add a different one when they end, which must not happen now
        try
        {
            while (modifiers.Count > 0) Detach(modifiers[0]);
            while (addModifiers.Count > 0) Release(addModifiers[0]);
        }
        finally
        {
            CanReceiveModifier = true;
        }
        refreshModifiers.Clear();
    }

    public void OnPooled() => RemoveAllModifiers();

    protected override void OnCreate()
    {
        if (health == null) health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnPhysicsStep()
    {
        AddWaiting();
        RefreshWaiting();
        tempModifiers.Clear();
        tempModifiers.AddRange(modifiers);
        foreach (var modifier in tempModifiers)
            if (modifier.Carrier == this) modifier.OnUpdated(this); // an earlier one may have ended it
        tempModifiers.Clear();
    }

    protected override void OnDisable() => RemoveAllModifiers();

    protected override void OnDestroy()
    {
        RemoveAllModifiers();
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour health) => RemoveAllModifiers();

    /// <summary>Modifiers added during this call wait for the next step.</summary>
    private void AddWaiting()
    {
        for (var waiting = addModifiers.Count; waiting > 0 && addModifiers.Count > 0; waiting--)
        {
            if (CanAddModifier(addModifiers[0])) Attach(addModifiers[0]);
            else Release(addModifiers[0]);
        }
    }

    private void RefreshWaiting()
    {
        for (var waiting = refreshModifiers.Count; waiting > 0 && refreshModifiers.Count > 0; waiting--)
        {
            var modifier = refreshModifiers[0];
            refreshModifiers.RemoveAt(0);
            if (modifier.Carrier == this) modifier.OnRefresh(this);
        }
    }

    private void Attach(Modifier modifier)
    {
        addModifiers.Remove(modifier);
        modifiers.Add(modifier);
        modifier.Carrier = this;
        modifier.OnAdded(this);
    }

    // The modifier is removed from the list first, so that nothing caused by its end can end it again.
    private void Detach(Modifier modifier)
    {
        modifiers.Remove(modifier);
        modifier.Carrier = null;
        modifier.OnRemoved(this);
        Release(modifier);
    }

    private void Release(Modifier modifier)
    {
        addModifiers.Remove(modifier);
        modifiersPool.Destroy(modifier);
    }
}
