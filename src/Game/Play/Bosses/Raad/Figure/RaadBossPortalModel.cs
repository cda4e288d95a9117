namespace Quellmarch.Bosses;

/// <summary>The look of a portal through which the boss of the Raad comes and goes.</summary>
public abstract class RaadBossPortalModel : Component
{
    /// <summary>Calls back when the boss can come through.</summary>
    public abstract void Spawn(Action spawnEvent);

    public abstract void Open();
    public abstract void Close();
    public abstract void Alert();
    public abstract void ShowDestroyed();
    public abstract void PlayWrapEffect(Vector2 position);
    public abstract void PlayDeathEffect();
}
