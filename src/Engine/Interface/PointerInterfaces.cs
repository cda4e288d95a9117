namespace Quellmarch.Engine.Interface;

// Components implement these to receive pointer events. An event goes to the object that was hit, or to its nearest parent that
// implements the interface.

/// <summary>Also called when the pointer enters something below its object.</summary>
public interface IPointerHover : IEngineObject
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>A component that receives the press also receives its end, wherever that is.</summary>
public interface IPointerPress : IEngineObject
{
    void OnPointerDown(PointerEvent pointer);
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object, without a drag in between.</summary>
public interface IPointerClick : IEngineObject
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>A drag that has begun also ends, wherever the pointer is then.</summary>
public interface IPointerDrag : IEngineObject
{
    void OnBeginDrag(PointerEvent pointer);
    void OnDrag(PointerEvent pointer);
    void OnEndDrag(PointerEvent pointer);
}

public interface IPointerScroll : IEngineObject
{
    void OnScroll(PointerEvent pointer);
}
