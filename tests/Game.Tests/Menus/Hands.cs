namespace Quellmarch.Game.Tests.Menus;

/// <summary>Clicks and keys as a player uses them, each followed by a moment for its effect.</summary>
internal static class Hands
{
    /// <summary>What the player would have if the program was killed now.</summary>
    public static Savegame Stored => GameManager.GetInstance().LocalSavegameService.Load(Savegames.SavegameName);

    /// <param name="path">Begins with the name of the window's object.</param>
    public static Vector2 PlaceOf(string path)
    {
        var slash = path.IndexOf('/');
        return PlaceOf(SceneObject.Find(path[..slash])!.Child(path[(slash + 1)..])!.Transform);
    }

    public static Vector2 PlaceOf(Component shown) => PlaceOf(shown.Transform);

    public static void Click(string path, double after = 0.7) => ClickAt(PlaceOf(path), after);

    public static void ClickAt(Vector2 place, double after = 0.7)
    {
        InputFeed.Click(place);
        GameLoop.RunSeconds(after);
    }

    public static void Tap(Key key, double after = 0.7)
    {
        InputFeed.Tap(key);
        GameLoop.RunSeconds(after);
    }

    public static void Drag(Vector2 from, Vector2 to, double after = 0.7)
    {
        Hold(from, to);
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(after);
    }

    /// <summary>The button stays pressed.</summary>
    public static void Hold(Vector2 from, Vector2 to)
    {
        InputFeed.MovePointer(from);
        GameLoop.Run(1);
        InputFeed.Press(Key.Mouse0);
        for (var i = 1; i <= 6; i++)
        {
            GameLoop.Run(1);
            InputFeed.MovePointer(Vector2.Lerp(from, to, i / 6f));
        }
        GameLoop.Run(1);
    }

    private static Vector2 PlaceOf(Transform shown) => new(shown.Position.X, shown.Position.Y);
}
