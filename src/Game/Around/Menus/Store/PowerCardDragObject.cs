using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Moves a card with the pointer.</summary>
public interface PowerCardDragObject : IEngineObject
{
    /// <summary>Raised when the player has canceled the drag.</summary>
    Event EventCancelled { get; }

    void SetPosition(Vector2 point);

    /// <summary>Takes over the card's view.</summary>
    void SetPower(PowerCard card);

    /// <summary>The card's view has to be moved elsewhere first.</summary>
    void Remove();
    PowerCard GetPowerCard();

    /// <summary>The rectangle of the card, used to find what is below it.</summary>
    RectTransform GetRectTransform();
}
