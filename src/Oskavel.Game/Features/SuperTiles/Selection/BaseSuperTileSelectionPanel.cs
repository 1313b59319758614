using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>
/// Lets the player choose what a pending super-part tile becomes; the tile can't be turned meanwhile. Its node fills the screen, and
/// a subclass builds its look on <see cref="VisualRoot"/>.
/// </summary>
public abstract class BaseSuperTileSelectionPanel : UIElementBase, IRotationBlocker
{
    protected ConfirmUI _confirmUI = null!;
    protected TilesHand _tilesHand = null!;
    protected SuperTilesManager _superTilesManager = null!;
    protected GameManager _gameManager = null!;

    private readonly ReactiveValue<bool> _hasOptions = new();
    private string? _droppedChoice;

    /// <summary>Hidden while the chosen blueprint is being positioned.</summary>
    protected UiNode VisualRoot { get; private set; } = null!;

    /// <summary>True when the options of a pending tile are listed, false when that tile is placed or taken back.</summary>
    public Observable<bool> OnSelectionStateChangedAsObservable() => _hasOptions.Skip(1);

    /// <summary>Called once, by the confirm bar. The panel may not have woken yet.</summary>
    public virtual void Init(ConfirmUI confirmUI)
    {
        World world = Runtime.Current.World;
        _confirmUI = confirmUI;
        _tilesHand = world.Require<TilesHand>();
        _superTilesManager = world.Require<SuperTilesManager>();
        _gameManager = world.Require<GameManager>();
        confirmUI.State.Subscribe(FollowState).AddTo(_compositeDisposable);
        GridBehaviour board = world.Require<GridBehaviour>();
        board.CurrentGameHex.Subscribe(FollowTile).AddTo(_compositeDisposable);
        board.OnGameHexRegisteredAsObservable().Subscribe(ChooseWithoutAsking).AddTo(_compositeDisposable);
    }

    /// <summary>Adds a card beside the pending tile, with a heading and a row for the items.</summary>
    protected static (Label Heading, UiNode Row) AddCard(UiNode root)
    {
        UiNode room = root.AddChild("Room").Fill();
        UiNode card = room.AddPanel(name: "Card").Node;
        room.Add(new CardBesideBoard { Card = card });
        card.Add(new ColumnLayout { Spacing = 14, Padding = new Insets(22), Align = Align.Top });
        card.Add<ContentFitter>();
        card.Add<FitsScreen>();

        // A click beside the items.
        card.Add<PointerListener>().Clicked.Subscribe(static _ => Runtime.Current.World.Find<TutorialController>()?.ContinueMessage());
        Label heading = card.AddText(Localization.LocalizeCode("super_tile_choose"), Theme.Current.Heading);
        return (heading, card.AddRow("Blueprints", spacing: 16));
    }

    protected abstract void CreateItem(string key, bool isInteractable);

    protected abstract void SelectKey(string key);

    protected abstract void ClearAllItems();

    /// <summary>Writes a choice into the hand's current tile. Returns false if that tile offers no blueprints.</summary>
    protected bool TryChoose(string key)
    {
        if (_tilesHand.GetCurrentTile() is not { SuperTileHexData: { } offer } tile)
            return false;

        offer.Chosen = key;
        _superTilesManager.UpdateSchemeChosenState(tile);
        return true;
    }

    /// <summary>Ends the choice and lays the chosen blueprint around the pending tile. Does nothing if the choice has ended.</summary>
    protected void LayBlueprint()
    {
        if (_confirmUI.State.Value != ConfirmUI.States.SuperTileSelection)
            return;

        _confirmUI.HideSelectionPanel();
        _superTilesManager.CreateSuperTileSchemeOnCurrentGameHex();
    }

    private protected sealed override UiNode MakeRoot(UiNode node) => VisualRoot = node.Fill().AddChild("Visual").Fill();

    private void FollowState(ConfirmUI.States state)
    {
        VisualRoot.SetActive(state != ConfirmUI.States.SuperTilePlacing);
        if (state == ConfirmUI.States.SuperTileSelection)
        {
            _superTilesManager.ClearCurrent();
            _gameManager.AddRotationBlocker(this);
        }
        else
        {
            _gameManager.RemoveRotationBlocker(this);
        }
    }

    private void FollowTile(GameHex? hex)
    {
        ClearAllItems();
        IReadOnlyList<SuperTileSelectionOption>? options = hex?.HexCoverData?.SuperTileHexData?.SelectionOptions;
        _hasOptions.Value = options != null;
        if (options == null)
        {
            _droppedChoice = _tilesHand.GetCurrentTile()?.SuperTileHexData?.SelectedOption?.Name;
            TryChoose("");
            return;
        }

        foreach (SuperTileSelectionOption option in options)
            CreateItem(option.Name, isInteractable: options.Count > 1);
    }

    /// <summary>A tile that was moved to another slot takes its blueprint along, and a lone option needs no choice.</summary>
    private void ChooseWithoutAsking(GameHexRegisterData registered)
    {
        if (_confirmUI.State.Value != ConfirmUI.States.SuperTileSelection || registered.GameHex.HexCoverData?.SuperTileHexData is not { } offer)
            return;

        if (registered.IsMoving && _droppedChoice != null)
        {
            SelectKey(_droppedChoice);
            LayBlueprint();
        }
        else if (offer.SelectionOptions is [var only])
        {
            SelectKey(only.Name);
        }
    }
}
