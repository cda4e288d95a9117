using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Fills a trial's field with stands, each for one tool of the toolbox.</summary>
internal abstract class ToolShow : Component
{
    private const int Columns = 4;
    private const float Width = 174, Height = 58;
    private static readonly Vector2 first = new(140, 430);

    private int stands;

    protected override void OnStart() => SetUp();

    /// <summary>Adds all stands.</summary>
    protected abstract void SetUp();

    /// <param name="fill">Makes the object with the tool.</param>
    /// <param name="note">Says what happens, if that can't be seen at the stand.</param>
    protected void Stand<T>(Action<SceneObject> fill, Action<SceneObject>? use = null, float seconds = 3, string? note = null) =>
        Add(typeof(T).Name, Template.Build(typeof(T).Name, fill), use, note == null ? null : () => note, seconds);

    /// <summary>For tools that are no components.</summary>
    protected void Stand(string name, Action<SceneObject> fill, Action<SceneObject> use, float seconds = 3) =>
        Add(name, Template.Build(name, fill), use, null, seconds);

    /// <param name="template">In the folder developer/toolbox.</param>
    protected void Stand<T>(string template, float seconds = 3) => Add(typeof(T).Name, Assets.LoadTemplate("developer/toolbox/" + template), null, null, seconds);

    protected void Stand<T>(Template exhibit, Action<SceneObject> use, float seconds) => Add(typeof(T).Name, exhibit, use, null, seconds);

    /// <summary>For tools without a picture: the stand shows the result as a text.</summary>
    protected void Tell(string name, Func<string> tell, float seconds = 0) => Add(name, null, null, tell, seconds);

    protected static Sprite AddPicture(SceneObject o, string sprite)
    {
        var picture = o.Add<Sprite>();
        o.Add<NamedSpriteComponent>().spriteName = sprite;
        o.Add<LayerBehaviour>().layerName = Layer.LayerName.Entities;
        return picture;
    }

    /// <summary>Without a clip, the tool has to play one.</summary>
    protected static SpriteAnimator AddFigure(SceneObject o, string? clip = null)
    {
        o.Add<Sprite>();
        var animator = o.Add<SpriteAnimator>();
        if (clip != null) o.Add<NamedAnimationPlayer>().animationName = clip;
        o.Add<LayerBehaviour>().layerName = Layer.LayerName.Entities;
        return animator;
    }

    protected static SceneObject AddChild(SceneObject o, string name, float x, float y = 0)
    {
        var child = new SceneObject(name, o);
        child.Transform.LocalPosition = new Vector3(x, y, 0);
        return child;
    }

    private void Add(string name, Template? exhibit, Action<SceneObject>? use, Func<string>? tell, float seconds)
    {
        if (stands == Columns - 1) stands++; // the trial's purpose is explained there
        var stand = new SceneObject(name, Object);
        stand.Transform.Position = new Vector3(first.X + stands % Columns * Width, first.Y - stands / Columns * Height, 0);
        stands++;
        stand.Add<ToolStand>().Configure(name, exhibit, use, tell, seconds);
    }
}
