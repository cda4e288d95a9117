using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A card that is being dragged. It only exists during the drag, so it receives Escape first.</summary>
[Requires(typeof(RectTransform))]
public sealed class PowerCardSelected : Component, PowerCardDragObject
{
    private PowerCard powerCard = null!; // both are set in SetPower
    private RectTransform viewRectTransform = null!;

    public Event EventCancelled { get; } = new();

    public void SetPosition(Vector2 point) => Transform.Position = new Vector3(point, 0);

    public void SetPower(PowerCard card)
    {
        powerCard = card;
        viewRectTransform = card.View.Get<RectTransform>()!;
        card.View.StartDragging(Transform);
    }

    public void Remove() => Object.Destroy();

    public PowerCard GetPowerCard() => powerCard;

    public RectTransform GetRectTransform() => viewRectTransform;

    protected override void OnCreate() => Object.Add<EscapeTaker>().Taken.Add(EventCancelled.Raise);
}
