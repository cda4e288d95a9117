using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Follows the pointer while it is being dragged.</summary>
internal sealed class DraggedAbout : Component, IPointerDrag
{
    public void OnBeginDrag(PointerEvent pointer) => Transform.SiblingIndex = int.MaxValue;

    public void OnDrag(PointerEvent pointer) => Transform.Position += new Vector3(pointer.WorldDelta, 0);

    public void OnEndDrag(PointerEvent pointer)
    {
    }
}
