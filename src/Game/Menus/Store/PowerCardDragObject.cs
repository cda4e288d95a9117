using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Carries a card under the pointer.</summary>
public interface PowerCardDragObject : IEngineObject
{
    /// <summary>The player has thought better of it.</summary>
    Event EventCancelled { get; }

    void SetPosition(Vector2 point);

    /// <summary>Takes the card's view along.</summary>
    void SetPower(PowerCard card);

    /// <summary>The card's view must lie elsewhere by now.</summary>
    void Remove();
    PowerCard GetPowerCard();

    /// <summary>The card's, for finding what it lies over.</summary>
    RectTransform GetRectTransform();
}
