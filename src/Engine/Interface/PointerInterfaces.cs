namespace Quellmarch.Engine.Interface;

// What components offer to be told of the pointer. It goes to the hit object or to its nearest parent that offers it.

/// <summary>Told also when the pointer enters something below its object.</summary>
public interface IPointerHover : IEngineObject
{
    void OnPointerEnter(PointerEvent pointer);
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Whoever hears the press hears its end too, wherever that is.</summary>
public interface IPointerPress : IEngineObject
{
    void OnPointerDown(PointerEvent pointer);
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same thing, without a drag between.</summary>
public interface IPointerClick : IEngineObject
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>A drag that began also ends, wherever the pointer is then.</summary>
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
