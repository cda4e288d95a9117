using System.Diagnostics;
using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Raylib_cs;
using Texture = Quellmarch.Engine.Drawing.Texture;

namespace Quellmarch.Benchmarks;

/// <summary>5,000 moving, depth-sorted sprites from three sheets: as scene objects, and in a bare loop over the window library.</summary>
internal static class SpriteBenchmark
{
    private const int Count = 5000, Rounds = 60, FramesPerRound = 5, SheetSize = 256, Size = 16;

    public static void Run()
    {
        GameLoop.Reset();
        using var window = new GameWindow("Sprites", 1280, 800) { FixedFrames = true };
        var (ours, bare) = (new SceneLoop(window), new BareLoop(Count));
        var (oursTimes, bareTimes) = (new Times(), new Times());

        // Alternates, so that anything else the machine does affects both.
        for (var round = 0; round < Figures.Full(Rounds, 2); round++)
        {
            Measure(ours.Frame, oursTimes, round == 0);
            Measure(bare.Frame, bareTimes, round == 0);
        }

        Print("processor time until all is submitted", oursTimes.Submitted, bareTimes.Submitted, 1.5);
        Print("the whole frame in real time", oursTimes.Whole, bareTimes.Whole, null);
    }

    /// <summary>Keeps the fastest frame of the round.</summary>
    private static void Measure(Action frame, Times times, bool isWarmUp)
    {
        var (fastest, shortest) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < FramesPerRound; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var begun = ThreadClock.Milliseconds;
            frame();
            var submitted = ThreadClock.Milliseconds - begun;
            Raylib.EndDrawing();
            (fastest, shortest) = (Math.Min(fastest, submitted), Math.Min(shortest, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
        }
        if (isWarmUp) return;
        times.Submitted.Add(fastest);
        times.Whole.Add(shortest);
    }

    /// <summary>What most rounds say counts.</summary>
    private static void Print(string what, List<double> ours, List<double> bare, double? limit)
    {
        var ratio = Figures.Median(ours.Zip(bare, static (own, other) => own / other));
        var verdict = limit is { } most ? $", {Figures.Judge($"{Count} sprites, compared with a bare loop", ratio, most)}" : "";
        Console.WriteLine(FormattableString.Invariant(
            $"{Count} sprites, {what}: {Figures.Median(ours):0.00} ms; bare loop: {Figures.Median(bare):0.00} ms; ratio {ratio:0.00}{verdict}"));
    }

    private sealed class Times
    {
        public readonly List<double> Submitted = [], Whole = [];
    }

    /// <summary>Both use the same movement.</summary>
    private static (Vector2 Place, Vector2 Speed) Start(int i)
    {
        var random = new Random(i);
        return (new Vector2(random.Next(-600, 600), random.Next(-350, 350)), new Vector2(random.Next(-90, 90), random.Next(-90, 90)));
    }

    private static void Move(ref Vector2 place, ref Vector2 speed, float seconds)
    {
        place += speed * seconds;
        if (MathF.Abs(place.X) > 620) speed.X = -speed.X;
        if (MathF.Abs(place.Y) > 370) speed.Y = -speed.Y;
    }

    private static byte[] SheetPixels(int number)
    {
        var pixels = new byte[SheetSize * SheetSize * 4];
        for (var i = 0; i < pixels.Length; i += 4) (pixels[i + number], pixels[i + 3]) = (255, 255);
        return pixels;
    }

    private sealed class SceneLoop
    {
        private readonly GameWindow window;

        public SceneLoop(GameWindow window)
        {
            this.window = window;
            new SceneObject("Camera").Add<Camera>().Size = 800;
            var sheets = Enumerable.Range(0, 3).Select(Sheet).ToArray();
            for (var i = 0; i < Count; i++)
            {
                var o = new SceneObject("Sprite");
                o.Add<Sprite>().SetSprite(sheets[i % 3], 0);
                o.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Entities);
                o.Add<Walker>().Begin(i);
            }
        }

        private static SpriteCollection Sheet(int number)
        {
            var texture = Texture.FromPixels($"Sheet {number}", SheetSize, SheetSize, SheetPixels(number));
            var picture = new PixelRect(0, 0, Size, Size);
            return SpriteCollection.FromSheet(texture.Name, texture, SheetSize, SheetSize, 1, [new SheetEntry("sprite", picture, picture, default, false)]);
        }

        public void Frame() => window.DrawFrame(FrameClock.Standard);
    }

    internal sealed class Walker : Component
    {
        private Vector2 place, speed;

        public void Begin(int number) => (place, speed) = Start(number);

        protected override void OnFrame()
        {
            Move(ref place, ref speed, Time.Delta);
            Transform.Position = new Vector3(place, Transform.Position.Z);
        }
    }

    /// <summary>The simplest code without an engine: an array, a sort, one call per sprite.</summary>
    internal sealed class BareLoop
    {
        private readonly Texture2D[] sheets = new Texture2D[3];
        private readonly (Vector2 Place, Vector2 Speed, int Sheet)[] sprites;
        private readonly float[] depths;

        public unsafe BareLoop(int count)
        {
            (sprites, depths) = (new (Vector2, Vector2, int)[count], new float[count]);
            for (var i = 0; i < 3; i++)
                fixed (byte* pixels = SheetPixels(i))
                    sheets[i] = Raylib.LoadTextureFromImage(new Image
                    {
                        Data = pixels, Width = SheetSize, Height = SheetSize, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
                    });
            for (var i = 0; i < count; i++)
            {
                var (place, speed) = Start(i);
                sprites[i] = (place, speed, i % 3);
            }
        }

        public void Frame()
        {
            for (var i = 0; i < sprites.Length; i++)
            {
                ref var sprite = ref sprites[i];
                Move(ref sprite.Place, ref sprite.Speed, 1f / 60);
                depths[i] = -sprite.Place.Y;
            }
            Draw();
        }

        /// <summary>A frame in which nothing moves. Everything is sorted and drawn again anyway.</summary>
        public void Draw()
        {
            Array.Sort(depths, sprites);
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            foreach (ref var sprite in sprites.AsSpan())
            {
                var at = new Vector2(640 + sprite.Place.X, 400 - sprite.Place.Y);
                Raylib.DrawTextureRec(sheets[sprite.Sheet], new Rectangle(0, 0, Size, Size), at, Raylib_cs.Color.White);
            }

            Rlgl.DrawRenderBatchActive();
        }
    }
}
