/*
 * Boots a game with the shop enabled and gives shop tests their shared tools. Derived tests call
 * Start first, since the managers and the shop content are looked up in the running world on each
 * access. Tap and Play then move time on in steps of a tenth of a second.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Ui;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Monetization.Shop.Ui;

/// <summary>The main menu of a player for whom the shop is open.</summary>
public abstract class ShopUiFixture : IDisposable
{
    /// <summary>
    /// The first progress at which the chest kits are in the shop; one less has none.
    /// </summary>
    protected const int ChestsProgress = 21;

    protected TestGame Game { get; } = new();

    protected World World => Game.Runtime.World;

    protected MainMenuManager Menu => World.Require<MainMenuManager>();

    protected PopupManager Popups => World.Require<PopupManager>();

    protected ShopUI Content => World.Require<ShopUI>();

    public void Dispose() => Game.Dispose();

    protected static int Amount(GameResourceTypes type) => GameModel.GetGameResourceParam(type, 0).Value;

    /// <summary>
    /// Settings must end with a comma if given. The progress is stored before the stored callback
    /// runs, so the callback can overwrite it.
    /// </summary>
    protected void Start(
        int progress = ChestsProgress, UISetTypes skin = UISetTypes.Contemporary, string settings = "", Action<Preferences>? stored = null,
        (int, int)? window = null)
    {
        Game.StartFirstLevel(new StartConditions
        {
            Settings = $"""{settings} "shop_enabled": 1, "chests_placement_config": "", "game_ui_set_type": {(int)skin}""",
            Window = window,
            Stored = store =>
            {
                store.SetInt(GameKeys.Progress, progress);
                stored?.Invoke(store);
            },
        });
        Play(1);
    }

    /// <summary>
    /// Rounds up to whole steps: 0.25 seconds become 3 steps of 0.1.
    /// </summary>
    protected void Play(float seconds) => Game.Step((int)MathF.Ceiling(seconds * 10), seconds: 0.1f);

    protected void Tap(string name) => Tap(Game.FindNode(name));

    protected void Tap(UiNode node)
    {
        // The half second afterwards lets the tapped screen or popup react before the next check.
        Game.Tap(node);
        Play(0.5f);
    }

    /// <summary>
    /// A card's object bears its product's ID, and the first button below it is taken.
    /// </summary>
    protected UiNode BuyButton(string productId) => Game.Find(productId).RequireInChildren<Button>().Node;

    /// <summary>
    /// Keeps the order of the object tree, so tests can pick a caption by its place.
    /// </summary>
    protected string[] TextsOn(string name) => [.. Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text)];

    /// <summary>Whether the first product of a section can be bought without scrolling.</summary>
    protected bool Shows(ShopKitProductsTypes type) =>
        Content.Object.RequireInChildren<ScrollView>().Shows(Content.GetShopKitUIByType(type)!.Items[0].Object.RequireInChildren<Button>().Node);

    protected void CloseChest()
    {
        Play(1);
        Popups.CloseLast();
        Play(1);
    }
}
