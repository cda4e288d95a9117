using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quellmarch.Engine.Tests;

public sealed class TemplateTests : EngineTest
{
    [Fact]
    public void A_copy_owns_its_records_and_points_into_its_own_tree()
    {
        var shared = Template.Build("shot", _ => { });
        var outside = new SceneObject("outside").Add<Holder>();
        var template = Template.Build("unit", o =>
        {
            var child = new SceneObject("gun", o);
            var holder = o.Add<Holder>();
            holder.inside = child.Add<Holder>();
            holder.outside = outside;
            holder.shot = shared;
            holder.box = new Box { size = 3 };
            holder.made.size = 4;
            holder.numbers.AddRange([1, 2]);
            holder.boxes.Add(new Box { size = 5 });
            o.Transform.LocalPosition = new Vector3(1, 2, 3);
        });

        var copy = template.Instantiate();
        var (from, to) = (template.Get<Holder>()!, copy.Get<Holder>()!);
        to.numbers.Add(3);
        to.box!.size = 9;

        Assert.Same(copy.Child("gun")!.Get<Holder>(), to.inside);
        Assert.Same(outside, to.outside);
        Assert.Same(shared, to.shot);
        Assert.Equal((4, 5, 3f, 2), (to.made.size, to.boxes[0].size, from.box!.size, from.numbers.Count));
        Assert.Same(to.made, to.MadeByConstructor);
        Assert.NotSame(from.boxes[0], to.boxes[0]);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.Position);
    }

    [Fact]
    public void A_template_does_not_keep_its_last_copy_in_memory()
    {
        var template = Template.Build("unit", static o => o.Add<Holder>());
        var copy = MakeAndDestroy(template);
        GC.Collect();
        Assert.False(copy.IsAlive);
        GC.KeepAlive(template);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference MakeAndDestroy(Template template)
    {
        var copy = template.Instantiate();
        copy.DestroyNow();
        return new WeakReference(copy);
    }

    public sealed class Box
    {
        public float size;
    }

    public sealed class Holder : Component
    {
        public Holder? inside, outside;
        public Template? shot;
        public Box? box;
        public Box made = new();
        public List<int> numbers = [];
        public List<Box> boxes = [];

        public Holder() => MadeByConstructor = made;

        public Box MadeByConstructor { get; }
    }
}
