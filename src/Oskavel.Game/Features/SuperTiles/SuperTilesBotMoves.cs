/*
 * Lets the autoplay bot place super-part tiles. TryPlace picks a slot, creates the tile there,
 * chooses a random blueprint and turns the tile until the manager allows placing, then confirms.
 * If no turn fits, it cancels, and the slot stays among the tried ones so that the next call looks
 * elsewhere. OnStart has to run before TryPlace, since it finds the managers that placing needs.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

using static Oskavel.Game.DevTools.Tools.Autoplay.AutoPlay;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Puts a super-part tile down with a random blueprint, and turns it until the blueprint fits.</summary>
public sealed class SuperTilesBotMoves : BotMoves
{
    private const int MostCandidates = 6;
    private const float TurnSeconds = 0.2f;

    /// <summary>The slots that were tried since the last super-part tile was placed. The next try leaves them out.</summary>
    private readonly List<HexCoord> _tried = [];
    private GridBehaviour _gridBehaviour = null!;
    private GameManager _gameManager = null!;
    private SuperTilesManager _superTilesManager = null!;

    public override IEnumerable<PopupAnswer> Answers =>
        [PopupAnswer.For<SuperTileSelectionPopup>(static popup => popup.SelectKey(popup.Keys.RandomElement() ?? ""))];

    /// <summary>
    /// Returns false only for a tile that is not a super-part tile with blueprints. True means that
    /// the tile was handled here, even if nothing was placed.
    /// </summary>
    public override async Task<bool> TryPlace(HexCoverData tile, CancellationToken token)
    {
        if (tile is not { TileType: CoverRarityTypes.SuperPart, SuperTileHexData: { } blueprints })
            return false;

        if (ChooseSlot(tile) is not (HexCoord place, int rotation) || !_gameManager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false))
            return true;

        // The choice has to be stored before the blueprint is laid, because laying it reads the
        // selected option of the tile.
        blueprints.Chosen = blueprints.SelectionOptions.RandomElement()?.Name ?? "";
        _superTilesManager.UpdateSchemeChosenState(tile);
        Runtime.Current.World.Find<ConfirmUI>()?.HideSelectionPanel();
        _superTilesManager.CreateSuperTileSchemeOnCurrentGameHex();
        await Wait.Seconds(TurnSeconds, token);

        // Up to six checks, the first before any turn. Unless the manager turned the tile itself,
        // a start at 2 is checked at 2 and then, after each turn, at 3 to 7.
        for (int turns = 1; turns <= 6; turns++)
        {
            if (_superTilesManager.IsPlacingAllowed.Value)
            {
                Bot.Confirm();
                _tried.Clear();
                return true;
            }

            _gameManager.SetCurrentTileSextantRotation(rotation + turns);
            await Wait.Seconds(TurnSeconds, token);
        }

        _gameManager.CancelGameHexManipulation();
        return true;
    }

    /// <summary>
    /// Nulls are filtered out because the manager publishes null right after each super tile.
    /// </summary>
    public override void Record(LevelReport report, CompositeDisposable subscriptions) =>
        Runtime.Current.World.Require<SuperTilesManager>().SuperTileComplete.WhereNotNull()
            .Subscribe(superTile => report.SuperTiles.Add(superTile.Config.UniqId))
            .AddTo(subscriptions);

    protected override void OnStart(CompositeDisposable subscriptions)
    {
        World world = Runtime.Current.World;
        _gridBehaviour = world.Require<GridBehaviour>();
        _gameManager = world.Require<GameManager>();
        _superTilesManager = world.Require<SuperTilesManager>();
    }

    /// <summary>Of the best slots, the first plain active one. Returns null when all were tried, and begins again with the next try.</summary>
    private BotHexPosition? ChooseSlot(HexCoverData tile)
    {
        List<BotHexPosition> candidates = [];
        // Works on a copy, so that slots which are merely candidates do not count as tried.
        // Excluding each found slot makes the next search return a different one.
        List<HexCoord> excluded = [.. _tried];
        while (candidates.Count < MostCandidates
            && _gridBehaviour.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation, Bot.Settings.Intelligence, excluded))
        {
            candidates.Add(new BotHexPosition(place, rotation));
            excluded.Add(place);
        }

        if (candidates.Count == 0)
        {
            _tried.Clear();
            return null;
        }

        // If no candidate lies on an active bound hex, the first one found is taken.
        BotHexPosition chosen = candidates.FirstOrDefault(
            slot => _gridBehaviour.GetBoundHex(slot.HexCoord)?.State == BoundHex.States.Active, candidates[0]);
        _tried.Add(chosen.HexCoord);
        return chosen;
    }
}
