using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The document and the places of the Peripherals' boss.</summary>
public sealed class PeripheralBossPartsTests : IDisposable
{
    public PeripheralBossPartsTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData("{ \"state1\": {\n\"health\": 3", "(2): ")]
    [InlineData("{ \"state1\": {\n\"helth\": 3 } }", "(2): ")]
    [InlineData("{ \"state3\":\nnull }", "(2): ")]
    [InlineData("{ \"state3\": {\n\"beams\": null } }", "(2): ")]
    [InlineData("null", " is empty")]
    public void A_damaged_document_is_refused_with_its_line(string text, string mistake)
    {
        var e = Assert.Throws<InvalidDataException>(() => EnemyPeripheralBossConfiguration.Read(new TextAsset("clerk", text)));
        Assert.StartsWith("clerk" + mistake, e.Message);
    }

    [Fact]
    public void A_place_in_the_air_is_a_point_on_the_ground_and_a_height()
    {
        var places = new SceneObject("Places");
        places.Transform.Place(new Vector3(60, 150, 0));
        new SceneObject("Place", places).Transform.LocalPosition = new Vector3(40, 50, 30);
        Assert.Equal(new Vector3(100, 170, 30), new PositionsReferenceGameObjectImpl(places, considerHeight: true).GetPosition(0));
        Assert.Equal(new Vector2(100, 200), new PositionsReferenceGameObjectImpl(places, considerHeight: false).GetRandomPosition().ToVector2());
    }

    [Fact]
    public void In_the_formation_everybody_gets_the_place_of_the_next_one()
    {
        var places = new SceneObject("Formation");
        for (var i = 0; i < 3; i++) new SceneObject("Place", places).Transform.Place(new Vector3(i, 0, 0));
        var formation = new EnemyPeripheralBossFormation();
        formation.ConfigureSlots(places);
        formation.Reorder();
        Assert.Equal([1, 2, 0], formation.Slots.ConvertAll(static slot => slot.position.X));
    }
}
