using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Windows;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>Buys powers and takes them along, using only the mouse.</summary>
public sealed class StoreRoomTests : SceneTest
{
    private const string Gift = ItemConstants.POWER_TITAN_DOOM, Surge = ItemConstants.POWER_VOZOVADU_SURGE, Strike = ItemConstants.POWER_ORBITAL_STRIKE;

    private static GameManager Game => GameManager.GetInstance();

    private static SavegamePowers Powers => Game.GetCurrentSavegame().GetSavegamePowers();

    private static StoreViewScript Room => SceneObject.FindFirst<StoreViewScript>()!;

    private static PowerCardDetails Details => SceneObject.FindFirst<PowerCardDetails>()!;

    private static string?[] Taken => [.. Powers.GetSelectedPowers().Select(static power => power?.powerKey)];

    [Fact]
    public void Cards_are_dragged_into_slots_change_places_and_come_out_again()
    {
        EnterStore();
        Drag(Card(Gift), Slot(1));
        Assert.Equal([null, Gift, null], Taken);
        Powers.GetPower(Surge).count = Powers.GetPower(Strike).count = 1;
        Reenter();
        Drag(Card(Surge), Slot(1)); // the gift has to make room
        Drag(Card(Strike), Slot(0));
        Assert.Equal([Strike, Surge, null], Taken);
        Drag(Card(Strike), Slot(1));
        Assert.Equal([Surge, Strike, null], Taken);
        Drag(Card(Surge), new Vector2(60, 60) + Slot(0) * new Vector2(0, 2)); // outside of everything
        Assert.Equal([null, Strike, null], Taken);
        Assert.Equal(Taken, Stored.GetSavegamePowers().GetSelectedPowers().Select(static power => power?.powerKey));

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        OpenStore();
        Assert.True(Vector2.Distance(Card(Strike), Slot(1)) < 2);
        Drag(Card(Strike), Slot(1) + new Vector2(20, 10)); // hardly moved
        Assert.Equal([null, Strike, null], Taken);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Escape_in_the_middle_of_a_drag_puts_the_card_back()
    {
        EnterStore();
        Drag(Card(Gift), Slot(2));
        foreach (var power in (string[])[Gift, Surge])
        {
            var home = Card(power);
            Hold(home, Slot(0));
            Tap(Key.Escape);
            InputFeed.Release(Key.Mouse0);
            GameLoop.RunSeconds(0.5);
            Assert.Equal((home, 0f), (Card(power), FindSlot(0).Object.Child("Over")!.Get<Image>()!.Alpha)); // nothing would land there
        }
        Assert.Equal([null, null, Gift], Taken);
        Assert.True(Room.IsOpen());
        Tap(Key.Escape);
        Assert.False(Room.IsOpen());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_power_without_stock_stays_in_its_slot_only_if_it_is_bought()
    {
        EnterStore();
        var (surge, strike) = (Card(Surge), Card(Strike));
        var byPrice = Room.GetPowers().Select(static card => card.powerConfiguration).OrderBy(static power => (power.cost, power.key)).ToList();
        var next = byPrice[byPrice.FindIndex(static power => power.key == Surge) + 1].key;
        Drag(surge, Slot(0));
        Assert.True(Details.IsOpen);
        Assert.Equal(surge, Card(next)); // closes the gap
        ClickAt(Card(Gift)); // the player looks at something else
        Assert.Equal([null, null, null], Taken);
        Assert.Equal((surge, strike), (Card(Surge), Card(Strike)));

        Game.GetCurrency().AddCredits(130);
        Drag(Card(Surge), Slot(0));
        InputFeed.Click(PlaceOf(Details.view.buyButton));
        GameLoop.Run(6);
        ClickAt(PlaceOf(Details.view.buyButton)); // each click buys one, however fast they are
        ClickAt(PlaceOf(Details.view.buyButton)); // too expensive by now
        Assert.Equal((2, 10), (Powers.GetPower(Surge).count, Game.GetCurrency().GetCurrencyValue(CurrencyType.Credits)));
        Assert.Equal((2, 10), (Stored.GetSavegamePowers().GetPower(Surge).count, Stored.GetSavegameCurrency().credits));
        Assert.False(Details.view.buyButton.Interactable);
        Tap(Key.Escape);
        Assert.Equal((false, true), (Details.IsOpen, Room.IsOpen()));
        Drag(Card(Strike), Slot(1));
        Assert.Equal([Surge, Strike, null], Taken);
        Room.Close();
        Assert.Equal([Surge, null, null], Taken);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_inventory_can_be_emptied_for_something_else_and_filled_again()
    {
        EnterStore();
        var inventory = SceneObject.FindFirst<StoreInventoryImpl>()!;
        var place = Card(Gift);
        inventory.RemoveAllCards();
        GameLoop.Run(3);
        Assert.Equal(0, inventory.powerCardsContainer.Transform.ChildCount);
        inventory.InsertAllCards();
        GameLoop.Run(3);
        Assert.Equal(place, Card(Gift));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_store_explains_itself_once_and_lets_go_at_a_click_beside_it()
    {
        PlayMap();
        OpenStore();
        Tap(Key.Escape); // the message
        Assert.True(Room.tutorialView.IsOpen());
        ClickAt(new Vector2(20, 20));
        Assert.Equal((false, true), (Room.tutorialView.IsOpen(), Room.IsOpen()));
        Reenter();
        Assert.True(Room.IsInputEnabled());
        Assert.False(Room.tutorialView.IsOpen());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(Strike)]
    [InlineData(Gift)] // it is above the cover
    public void The_click_that_ends_the_lesson_also_shows_the_card_under_it(string power)
    {
        PlayMap();
        OpenStore();
        Tap(Key.Escape);
        ClickAt(Card(power));
        Assert.Equal((false, true), (Room.tutorialView.IsOpen(), Details.IsOpen));
        Assert.Empty(complaints);
    }

    [Fact]
    public void What_the_lesson_shows_can_be_done_at_once_and_ends_it()
    {
        PlayMap();
        OpenStore();
        Tap(Key.Escape);
        Drag(Card(Gift), Slot(0));
        Assert.Equal([Gift, null, null], Taken);
        Assert.False(Room.tutorialView.IsOpen());
        Assert.Empty(complaints);
    }

    [Fact]
    public void What_is_no_longer_sold_stays_stored_until_its_slot_is_filled_and_the_drag_threshold_is_lent()
    {
        PlayMap();
        Game.GetCurrentSavegame().SetBooleanSetting(SavegameConstants.StoreTutorialShown, true);
        Powers.SetSelectedPower(ItemConstants.POWER_TURRET, 0);
        var threshold = Pointers.DragThreshold;
        OpenStore();
        Assert.NotEqual(threshold, Pointers.DragThreshold);
        Assert.Equal([ItemConstants.POWER_TURRET, null, null], Taken);
        Drag(Card(Gift), Slot(0));
        Assert.Equal([Gift, null, null], Taken);

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.Run(3);
        Assert.Equal(threshold, Pointers.DragThreshold);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Everything_fits_in_both_languages()
    {
        EnterStore();
        Drag(Card(Gift), Slot(1));
        Powers.GetPower(Surge).count = 88;
        InputFeed.MovePointer(Vector2.One); // otherwise it would open a tooltip
        var faults = new List<string>();
        foreach (var (width, height) in WindowLayout.Shapes)
            foreach (var language in (string[])["en_US", "de"])
            {
                Screen.Resize(width, height);
                Localization.SwitchLanguage(language);
                foreach (var card in Room.GetPowers())
                {
                    Room.store.ShowPowerDetails(card);
                    GameLoop.RunSeconds(0.3);
                    faults.AddRange(WindowLayout.FindFaults(Room.Object).Where(static fault => !fault.Contains("Details/Hint")) // is below them
                        .Select(fault => $"{card.powerConfiguration.key}, {language}, {width} x {height}: {fault}"));
                }
            }
        Assert.Equal("", string.Join("\n", faults.Take(30)));
        Assert.Empty(complaints);
    }

    private void PlayMap()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(Victories.ForAllRooms);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(3);
    }

    private void EnterStore()
    {
        PlayMap();
        Game.GetCurrentSavegame().SetBooleanSetting(SavegameConstants.StoreTutorialShown, true);
        OpenStore();
    }

    private static void OpenStore()
    {
        ClickAt(PlaceOf(SceneObject.FindFirst<HudViewScript>()!.storeButton) + new Vector2(90, 30)); // its position is its corner
        Assert.True(Room.IsOpen());
    }

    private static void Reenter()
    {
        Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        OpenStore();
    }

    private static Vector2 Card(string power) => PlaceOf(Room.GetPowerCard(power)!.View);

    private static Vector2 Slot(int index) => PlaceOf(FindSlot(index));

    private static PowerSlot FindSlot(int index)
    {
        var slots = new List<PowerSlot>();
        Room.Object.GetAllInChildren(slots);
        return slots.Find(slot => slot.SlotIndex == index)!;
    }
}
