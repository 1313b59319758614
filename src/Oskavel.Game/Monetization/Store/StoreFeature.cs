/*
 * Contributes the store to the game through overrides that each return a list built anew when it
 * is asked for. The managers are listed as factories, so reading that list creates none of them,
 * while the other lists hold finished objects.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;
using Oskavel.Game.Monetization.Store.Popups;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Store;

/// <summary>Purchases for money, and the test store in which they are made.</summary>
public sealed class StoreFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<TestStore>,
        ManagerObject.Of<IAPManager>,
        ManagerObject.Of<StoreManager>,
        ManagerObject.Of<PendingPurchasesReminder>,
    ];

    /// <summary>
    /// The skin is ignored, so each UISetTypes value gets the same templates. StoreManager opens
    /// two of them by type, and a purchase fails when PurchaseProcessingPopup can't be opened.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
    [
        new UITemplate<PurchaseMethodPopup>(),
        new UITemplate<PurchaseProcessingPopup>(),
        new UITemplate<PurchaseNoticePopup>(),
        new UITemplate<NonConfirmedPurchasesPopup>(),
    ];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<NonConfirmedPurchasesPopup>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new MonetizationDevMenuContent(), new ShopDevMenuContent()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new StoreValidation()];
}
