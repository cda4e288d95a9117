using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Tells the components on its object and below who their owner is.</summary>
public sealed class PlayerUnitBase : Component, PlayerUnit
{
    public int player;

    private readonly List<PlayerChangedObserver> observers = [];

    public int Player
    {
        get => player;
        set
        {
            player = value;
            observers.Clear();
            Object.GetAllInChildren(observers, includeInactive: true);
            for (var i = 0; i < observers.Count; i++) observers[i].OnPlayerChanged(Players.GetPlayerName(player));
        }
    }
}
