namespace Quellmarch.Settings;

/// <summary>Fills the pools of its stage when the scene is created.</summary>
public sealed class PrepoolScript : Component
{
    public PoolSceneConfiguration? poolData;

    /// <summary>Applies to the whole game; the debug panel has a switch for it. If false, objects are created when they are first needed.</summary>
    public static bool prePoolActive { get; set; } = true;

    static PrepoolScript() => GameLoop.OnReset(() => prePoolActive = true);

    protected override void OnCreate()
    {
        if (poolData != null && prePoolActive) poolData.ConfigurePool();
    }
}
