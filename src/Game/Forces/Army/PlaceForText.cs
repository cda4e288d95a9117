namespace Quellmarch.Army;

/// <summary>Finds a place for a text on the battlefield where nothing on the screen hides it.</summary>
public interface PlaceForText : IEngineObject
{
    /// <summary>Returns the center that is nearest to the wanted one. The text will rise by this height.</summary>
    Vector2 Find(Vector2 wanted, Vector2 size, float height);
}
