namespace Quellmarch.Game.Tests.Battlefield;

public sealed class SelectionTests
{
    private readonly GameBackgroundTouchBehaviour holder;
    private readonly List<string> heard = [];

    public SelectionTests()
    {
        _ = new Field();
        holder = new SceneObject(UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG).Add<GameBackgroundTouchBehaviour>();
    }

    [Fact]
    public void One_thing_is_selected_at_a_time_and_a_second_tap_lets_it_go()
    {
        var (tower, nest) = (Add("tower"), Add("nest"));
        Tap(tower);
        Tap(nest);
        Assert.Equal(["+tower", "-tower", "+nest"], heard);
        Tap(nest);
        Assert.Equal("-nest", heard[^1]);

        Tap(tower);
        tower.Get<TargetableBehaviour>()!.SetNotSelectable();
        GameLoop.Run(1);
        Assert.Equal((null, "-tower"), (holder.Selected, heard[^1]));
        Tap(tower);
        Assert.Null(holder.Selected);
    }

    [Fact]
    public void The_ground_takes_the_selection_from_the_battle_and_not_from_the_interface()
    {
        Tap(Add("tower"));
        Assert.True(holder.BeginTouch(new KelvTouch()));
        holder.EndTouch(new KelvTouch { canceled = true }); // it turned into scrolling
        Assert.NotNull(holder.Selected);
        holder.EndTouch(new KelvTouch());
        Assert.Null(holder.Selected);
        holder.SetSelected(new SceneObject("portrait"), isGuiElement: true);
        Assert.False(holder.BeginTouch(new KelvTouch()));
    }

    private static void Tap(SelectObjectBehaviour thing)
    {
        if (thing.BeginTouch(new KelvTouch())) thing.EndTouch(new KelvTouch());
    }

    private SelectObjectBehaviour Add(string name)
    {
        var thing = Field.AddUnit(Players.PLAYER_0).Object.Add<SelectObjectBehaviour>();
        thing.EventSelected.Add(_ => heard.Add("+" + name));
        thing.EventUnselected.Add(_ => heard.Add("-" + name));
        return thing;
    }
}
