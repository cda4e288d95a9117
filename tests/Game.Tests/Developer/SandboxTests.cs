using System.Numerics;
using Quellmarch.Developer;
using Quellmarch.Developer.Numbers;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays the small scenes that show one part of the game each.</summary>
public sealed class SandboxTests : IDisposable
{
    public SandboxTests()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        Screen.Resize(1280, 800);
        Assets.OpenContent(GameFolders.Content);
        TestScenes.Register();
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void Insects_around_the_mouse_light_up_also_while_a_key_stops_them()
    {
        Load("numbers");
        var labels = new List<Label>();
        SceneObject.Find("Panel")!.GetAllInChildren(labels);
        int InRange() => int.Parse(labels[^1].Text.Split('\n')[2].Split(' ')[0]);

        InputFeed.MovePointer(new Vector2(Screen.Width, Screen.Height) * 2);
        GameLoop.Run(1);
        Assert.Equal(0, InRange());
        InputFeed.Tap(Key.Space);
        InputFeed.MovePointer(new Vector2(Screen.Width, Screen.Height) / 2);
        GameLoop.Run(2);
        var before = InRange();
        GameLoop.RunSeconds(5);
        Assert.InRange(before, 3, 100);
        Assert.Equal(before, InRange());
    }

    private static void Load(string scene)
    {
        Scenes.Load(scene);
        GameLoop.Run(3);
    }
}
