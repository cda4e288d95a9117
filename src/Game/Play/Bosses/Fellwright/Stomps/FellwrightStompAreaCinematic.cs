namespace Quellmarch.Bosses;

/// <summary>One step of the boss's way below the ground, shown by the stage.</summary>
public sealed class FellwrightStompAreaCinematic : FellwrightStompArea
{
    private const string DustName = "dusts";
    private const float DustScale = 1.5f;

    public bool moveCameraToThisPosition;

    /// <summary>Seconds.</summary>
    public float cameraMovementTime;

    /// <summary>Seconds until the next step. If it is negative, the stage chooses a time.</summary>
    public float stompDelay = -1;

    public Template stompDecalTemplate = null!;

    private FellwrightBossDecal? stompScript;

    public void Explode(float x, float y, FellwrightBossDecalDamage level)
    {
        // An instance from the pool goes back there by itself, so the next step takes a new one.
        var decal = stompScript != null ? stompScript : Take();
        if (decal == null) return;
        decal.Object.SetActive(true);
        decal.Explode(x, y, level);
    }

    protected override void OnCreate()
    {
        stompScript = GetInChildren<FellwrightBossDecal>(includeInactive: true);
        if (stompScript == null) return;
        stompScript.Object.SetActive(false);
        var dust = stompScript.Object.Child(DustName);
        if (dust != null) dust.Transform.LocalScale = new Vector3(DustScale);
    }

    private FellwrightBossDecal? Take()
    {
        var decal = PoolManager.Spawn(stompDecalTemplate);
        return decal == null ? null : decal.Get<FellwrightBossDecal>();
    }
}
