using Quellmarch.Heroes;

namespace Quellmarch.Bosses;

/// <summary>The portal at one of the places of the Raad's boss. While it is open, the Rarozira can go through.</summary>
public sealed class RaadBossPortalScript : Component
{
    public RaadBossPortalModel model = null!;

    /// <summary>From the portal's center to the point where units step in.</summary>
    public Vector2 entryPointPositionOffset;

    /// <summary>An order to a point in this circle leads to the entrance.</summary>
    public float radius = 160;

    public Event EventPortalOpened { get; } = new();
    public Event EventPortalClosed { get; } = new();

    public RaadBossPortalPositionData GetPositionData()
    {
        var position = Transform.Position.ToVector2();
        return new RaadBossPortalPositionData(position, radius, position + entryPointPositionOffset);
    }

    public void Activate() => Object.SetActive(true);

    /// <summary>Calls back when someone can come through.</summary>
    public void Spawn(Action spawned)
    {
        Activate();
        model.Spawn(spawned);
    }

    public void Open()
    {
        model.Open();
        EventPortalOpened.Raise();
    }

    public void Close()
    {
        model.Close();
        EventPortalClosed.Raise();
    }

    public void Alert() => model.Alert();

    public void DestroyPortal() => model.ShowDestroyed();
}
