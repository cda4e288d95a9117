/*
 * Gives the prices, the wallet and the store view the same SavegameMock, so that all of them see
 * the same credits. Keys add credits or open the store again.
 */
using Quellmarch.Menus;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Opens the store with a savegame and prices that only exist here.</summary>
internal sealed class StoreTestController : Component
{
    private const int MoreCredits = 500;

    public StoreViewScript storeObject = null!;

    protected override void OnStart()
    {
        // Set on the GameManager's savegame, not on the mock, and before the store opens.
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.StoreTutorialShown, true);
        var savegameMock = new SavegameMock();
        var storeManagerMock = new StoreManagerMock(savegameMock);
        var currency = new Currency(savegameMock);
        // Must come before Open, which would otherwise lack its store, savegame and wallet.
        storeObject.Configure(storeManagerMock, savegameMock, currency);
        storeObject.Open();
        var keys = TrialKeys.Of(this);
        keys.Offset = new Vector2(-170, 0); // beside the wallet
        keys.Released(Key.Alpha1, $"{MoreCredits} credits more", () =>
        {
            currency.AddCredits(MoreCredits);
            // Refreshed after the credits are added, so that it works with the new amount.
            storeObject.store.Refresh();
        });
        keys.Released(Key.Alpha2, "the store again", () =>
        {
            if (!storeObject.IsOpen()) storeObject.Open();
        });
    }
}
