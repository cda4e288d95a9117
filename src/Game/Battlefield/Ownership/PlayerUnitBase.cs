using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Tells the components of its object and below whose they are.</summary>
public class PlayerUnitBase : Component, PlayerUnit
{
    public int player;

    private readonly List<PlayerChangedObserver> _observers = [];

    public virtual int Player
    {
        get => player;
        set
        {
            player = value;
            _observers.Clear();
            Object.GetAllInChildren(_observers, includeInactive: true);
            for (var i = 0; i < _observers.Count; i++) _observers[i].OnPlayerChanged(Players.GetPlayerName(player));
        }
    }
}
