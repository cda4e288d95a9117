using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Ground;
using SkiaSharp;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class GroundTests : IDisposable
{
    private const string Scene = """
        [
          { "name": "Ground", "position": [100, 0], "components": [{ "type": "GroundPicture", "picture": "valley", "planet": "Raads", "area": [0, 0, 600, 400], "seed": 7 }],
            "children": [
              { "name": "Valley", "components": [{ "type": "GroundArea", "points": [[-200, 100], [600, 100], [600, 300], [-200, 300]] }] },
              { "name": "Block", "position": [100, 0], "components": [{ "type": "GroundArea", "kind": "NotWalkable", "points": [[0, 150], [100, 150], [100, 250], [0, 250]] }] },
              { "name": "Road", "components": [{ "type": "GroundRoad", "width": 60, "points": [[-100, 120], [500, 130]] }] },
              { "name": "Pond", "position": [300, 200], "components": [{ "type": "GroundMark", "kind": "pond", "size": 0.5 }] } ] }
        ]
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("ground-test-").FullName;

    public GroundTests()
    {
        GameLoop.Reset();
        Directory.CreateDirectory(System.IO.Path.Combine(folder, "scenes"));
        File.WriteAllText(System.IO.Path.Combine(folder, "scenes", "valley.json"), Scene);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_scene_is_painted_with_the_ground_that_units_walk_on()
    {
        var scene = new SceneDrafts(folder).Read("valley");
        var (picture, plan) = GroundPlanReader.Read(scene)!.Value;

        Assert.Equal(("valley", Planet.Raads, 7), (picture, plan.Planet, plan.Seed));
        Assert.Equal([new Vector2(-100, 100), new Vector2(700, 100), new Vector2(700, 300), new Vector2(-100, 300)], Assert.Single(plan.Walkable));
        Assert.Equal([new Vector2(200, 150), new Vector2(300, 150), new Vector2(300, 250), new Vector2(200, 250)], Assert.Single(plan.Blocked));
        Assert.Equal([new Vector2(0, 120), new Vector2(600, 130)], Assert.Single(plan.Lanes).Points);
        Assert.Equal(new Mark("pond", new Vector2(400, 200), .5f), Assert.Single(plan.Marks));

        var ground = new WalkableGround();
        foreach (var (outline, area) in plan.Walkable.Select(static o => (o, AreaMask.Walkable))
            .Concat(plan.Blocked.Select(static o => (o, AreaMask.NotWalkable))))
            ground.AddArea(area).SetPolygon(outline);
        ground.ApplyChanges();
        var land = new Land(plan, 40);
        for (var x = 5; x < 600; x += 10)
            for (var y = 5; y < 400; y += 10)
                if (ground.Contains(new Vector2(x, y), AreaMask.Walkable))
                    Assert.True(land.Floor.Contains(x, 400 - y), $"{x}, {y} can be walked on, but a wall is painted there");
        Assert.False(land.Floor.Contains(250, 200));
        Assert.False(land.Floor.Contains(250, 50));
    }

    [Fact]
    public void Parts_of_a_picture_fit_without_a_seam()
    {
        var plan = GroundPlanReader.Read(new SceneDrafts(folder).Read("valley"))!.Value.Plan;
        using var whole = GroundPainter.Paint(plan, 1);
        using var strokes = GroundPainter.Record(plan);
        using var part = GroundPainter.Paint(strokes, SKRect.Create(237, 101, 200, 170), 1);
        var different = 0;
        for (var y = 0; y < part.Height; y++)
            for (var x = 0; x < part.Width; x++)
                if (Differs(whole.GetPixel(x + 237, y + 101), part.GetPixel(x, y)) > 8)
                    different++;
        // Soft edges may differ slightly in shade, but a stroke in a different place would change hundreds of pixels.
        Assert.InRange(different, 0, part.Width * part.Height / 200);
    }

    [Fact]
    public void Units_stand_out_from_the_floor_of_every_look()
    {
        var soldiers = BrightnessOf("figures_army");
        foreach (var (planet, sheet) in ((Planet, string)[])
            [(Planet.Fellwright, "figures_fellwright"), (Planet.Peripheral, "figures_peripheral"), (Planet.Raads, "figures_raad"), (Planet.Raads, "figures_natives")])
        {
            var units = Math.Max(soldiers, BrightnessOf(sheet));
            foreach (var look in Looks.Names.Where(one => one.Planet == planet).Select(static one => one.Look))
            {
                using var ground = GroundPainter.Paint(new GroundPlan(planet, Vector2.Zero, new Vector2(900, 600))
                {
                    Walkable = [[new Vector2(-100, 100), new Vector2(1000, 100), new Vector2(1000, 450), new Vector2(-100, 450)]],
                    Look = look
                }, 1);
                var floor = from x in Enumerable.Range(1, 44) from y in Enumerable.Range(9, 15) select Brightness(ground.GetPixel(x * 20, y * 20));
                Assert.True(floor.Average() > 1.65 * units, $"The floor of {planet} \"{look}\" is too dark for {sheet}: {floor.Average():F0} to {units:F0}");
            }
        }
        var wrong = new GroundPlan(Planet.Fellwright, Vector2.Zero, new Vector2(900, 600)) { Look = "cannyon" };
        Assert.Contains("canyon, crystal", Assert.Throws<ArgumentException>(() => GroundPainter.Record(wrong)).Message);
    }

    [Fact]
    public void The_packs_get_the_ground_of_each_scene_and_paint_it_again_when_the_scene_changes()
    {
        var packs = System.IO.Path.Combine(folder, "packs");
        IReadOnlyList<string> Build() => new PackBuilder(packs, [new GroundPackMaker(folder)]).Build();

        Assert.Equal(["ground valley"], Build());
        Assert.Empty(Build());
        Assert.True(File.Exists(System.IO.Path.Combine(packs, "ingameassets", "ground_valley_1-hd.pixels")));
        File.WriteAllText(System.IO.Path.Combine(folder, "scenes", "valley.json"), Scene.Replace("\"seed\": 7", "\"seed\": 18"));
        Assert.Equal(["ground valley"], Build());
    }

    /// <summary>The average brightness of the pictures on a sheet, from 0 to 255.</summary>
    private static double BrightnessOf(string sheet)
    {
        var bright = new List<double>();
        foreach (var picture in FigureBook.Sources.SelectMany(static source => source.Pictures())
            .Where(picture => picture.Sheet == sheet && picture.Name.EndsWith("_idle_0001", StringComparison.Ordinal)))
        {
            using var bitmap = new SKBitmap(picture.Width, picture.Height);
            using (var canvas = new SKCanvas(bitmap))
            {
                canvas.Translate(picture.Width / 2f, picture.Height / 2f);
                picture.Draw(canvas);
            }
            bright.Add(bitmap.Pixels.Where(static pixel => pixel.Alpha > 250).Average(Brightness)); // without its shadow
        }
        return bright.Average();
    }

    private static double Brightness(SKColor pixel) => .2126 * pixel.Red + .7152 * pixel.Green + .0722 * pixel.Blue;

    private static int Differs(SKColor a, SKColor b) => Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));
}
