using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;
using Quellmarch.Workshop.Puppets;

namespace Quellmarch.Game.Tests.Presentation.Skeletons;

public sealed class SkeletonTests
{
    private readonly List<string> heard = [];

    public SkeletonTests()
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
    }

    [Fact]
    public void A_document_becomes_parts_and_poses_in_units_with_y_up()
    {
        var asset = new ExoSkeletonDataAsset { pixelsToUnits = 10 };
        asset.ReloadData(SkeletonDocument.Parse("""
            {
              "partScaleCompensation": 2,
              "parts": [ { "name": "arm", "offsetX": 10, "offsetY": 10 } ],
              "animations": [ { "name": "wave", "frames": [
                {
                  "duration": 0.1,
                  "parts": [ { "name": "arm", "matrix": [0, 1, -1, 0, 50, 20] }, { "name": "arm", "alpha": 0.5 } ],
                  "attachPoints": [ { "name": "b", "index": 2 }, { "name": "a", "index": 1 } ]
                },
                { "duration": 0.2, "parts": [ { "name": "arm" } ], "events": [ "hit" ] } ] } ]
            }
            """), [Image("body#arm")]);

        Assert.Equal(new Vector2(2, -1), asset.Parts[0].vertices[2]);
        var (first, second) = (asset.Animations[0].frames[0], asset.Animations[0].frames[1]);
        Assert.Equal(new Vector2(5, -3), Vector2.Transform(Vector2.UnitX, first.matrices[0])); // a clockwise quarter turn, then a move
        Assert.Equal([1, 0.5f], first.alphas);
        Assert.Empty(second.alphas);
        Assert.Equal(["a", "b"], first.attachPoints.Select(p => p.name));
        Assert.Equal(0.3f, asset.Animations[0].duration, 3);
        Assert.Single(asset.PartSprites);
    }

    [Fact]
    public void Overrides_add_events_and_cut_animations_out()
    {
        var asset = new ExoSkeletonDataAsset();
        asset.animationEventOverrides.Add(new() { animationId = "a", frames = [new() { frame = 0, eventIds = ["more"] }] });
        asset.subAnimationOverrides.Add(new() { animationId = "end", sourceAnimationId = "a", startFrame = 2, endFrame = -1, loopsByDefault = true });
        asset.ReloadData(Steps(5), [Image("arm")]);
        Assert.Equal(["0", "more"], asset.Animations[0].frames[0].events);
        Assert.Equal(["2", "3", "4"], asset.Animations[1].frames.Select(f => f.events.Single()));

        asset.subAnimationOverrides[0].sourceAnimationId = "b";
        var error = Assert.Throws<InvalidDataException>(() => asset.ReloadData(Steps(2), [Image("arm")]));
        Assert.Contains("could not find reference animation: b", error.Message);
        Assert.Equal(5, asset.Animations[0].frames.Length);
    }

    [Fact]
    public void Long_frames_raise_every_event_they_pass_and_the_end_once()
    {
        var animator = Figure(Steps(3));
        animator.Play("a", looping: false);
        GameLoop.Frame(0.05);
        GameLoop.Frame(0.1);
        GameLoop.Frame(0.1);
        GameLoop.Frame(0.1);
        GameLoop.Frame(0.1);
        Assert.Equal(["0", "1", "2", "end a"], heard);
        Assert.False(animator.IsPlaying);
    }

    [Theory]
    [InlineData(true, 0.6f, "2")]
    [InlineData(false, 1.5f, "3 end a")]
    public void An_animation_can_start_anywhere(bool looping, float part, string expected)
    {
        Figure(Steps(4)).Play("a", looping, part);
        Assert.Equal(expected, string.Join(" ", heard));
    }

    [Fact]
    public void Frames_without_a_duration_show_one_pose_and_missing_names_are_told()
    {
        var steps = Steps(3);
        steps.animations[0].frames.ForEach(f => f.duration = 0);
        var animator = Figure(steps);
        animator.Play("a", looping: true);
        GameLoop.Run(3);
        Assert.Equal(["0"], heard);
        Assert.Equal("Could not find animation b", Assert.Throws<ArgumentException>(() => animator.Play("b", true)).Message);
    }

    [Fact]
    public void Every_placement_is_drawn_but_those_of_parts_that_are_missing()
    {
        Log.ErrorsAreFatal = false;
        var steps = Steps(1);
        steps.animations[0].frames[0].parts = [new() { name = "arm" }, new() { name = "leg" }, new() { name = "arm", alpha = 0.5f }];
        new SceneObject("Camera").Add<Camera>();
        Figure(steps).Play("a", looping: true);
        Picture.Build();
        var list = Picture.Passes[0].List;
        Assert.Equal(8, list.VertexCount);
        Assert.Equal((255, 127), (list.Vertices[0].Color.A, list.Vertices[4].Color.A));
    }

    [Fact]
    public void The_workshop_s_puppets_only_place_parts_that_they_have()
    {
        foreach (var puppet in PuppetBook.All)
        {
            var document = PuppetPackMaker.Document(puppet);
            var parts = document.parts.Select(p => p.name).ToHashSet();
            Assert.All(document.animations.SelectMany(a => a.frames).SelectMany(f => f.parts), p => Assert.Contains(p.name, parts));
        }
    }

    [Fact]
    public void Outfits_combine_one_family_of_every_type()
    {
        List<Part> parts =
            [.. new[] { "body", "helmet-red-head", "plume-red-head", "cap-blue-head", "boots-red-feet" }.Select(name => new Part(name, [], [], []))];
        var outfits = ExoSkeletonUtils.GetVariations(parts)
            .Select(outfit => string.Join("+", outfit.Select(p => ExoSkeletonUtils.ExtractPartInfo(p.name).name)));
        Assert.Equal(["", "boots", "cap", "cap+boots", "helmet+plume", "helmet+plume+boots"], outfits.Order(StringComparer.Ordinal));
    }

    private static SkeletonDocument Steps(int count) => new()
    {
        parts = [new() { name = "arm" }],
        animations = [new() { name = "a", frames = [.. Enumerable.Range(0, count).Select(i => new SkeletonDocument.FrameEntry
        {
            duration = 0.1f, parts = [new() { name = "arm" }], events = [i.ToString()]
        })] }]
    };

    private static SpriteHandle Image(string name)
    {
        var area = new PixelRect(0, 0, 2, 2);
        return new SpriteHandle(SpriteCollection.FromSheet("parts", Texture.FromPixels("parts", 2, 2, new byte[16]),
            2, 2, 1, [new SheetEntry(name, area, area, default, false)]), 0);
    }

    private ExoSkeletonAnimator Figure(SkeletonDocument document)
    {
        var asset = new ExoSkeletonDataAsset();
        asset.ReloadData(document, [Image("arm")]);
        var animator = Template.Build("figure", o =>
        {
            var data = o.Add<ExoSkeletonData>();
            data.asset = asset;
            o.Add<ExoSkeletonAnimator>().data = data;
            o.Add<ExoSkeletonRenderer>().exoSkeletonData = data;
        }).Instantiate().Get<ExoSkeletonAnimator>()!;
        animator.animationEvent.Add(heard.Add);
        animator.animationFinishedEvent.Add((name, _) => heard.Add("end " + name));
        return animator;
    }
}
