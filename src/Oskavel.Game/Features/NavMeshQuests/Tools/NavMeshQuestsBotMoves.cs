/*
 * Plays a tile for the autoplay bot while a traveller's way to an open target has gaps. TryPlace
 * plans the ways, then looks for a slot that shortens them, next for one clear of the gaps and
 * their neighbours, and last for one clear of the gaps alone. It returns false when there are no
 * gaps or no tile could be placed. OnStart has to run first, as it fetches the board and builds
 * the planner, whose trial tile FindShortening sets and clears.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Game;
using R3;

using static Oskavel.Game.DevTools.Tools.Autoplay.AutoPlay;

namespace Oskavel.Game.Features.NavMeshQuests.Tools;

/// <summary>Puts a tile where it shortens a traveller's missing way, and keeps all other tiles clear of that way.</summary>
public sealed class NavMeshQuestsBotMoves : BotMoves
{
    private GridBehaviour _grid = null!;
    private GameManager _gameManager = null!;
    private NavMeshQuestManager _manager = null!;
    private WayPlanner _planner = null!;

    public override Task<bool> TryPlace(HexCoverData tile, CancellationToken token)
    {
        // Closed ways come as null and add nothing, so when no way is both open and incomplete the
        // move is declined.
        HashSet<HexCoord> gaps = [.. PlanWays().SelectMany(static way => way ?? [])];
        if (gaps.Count == 0)
            return Task.FromResult(false);

        HashSet<HexCoord> surroundings = [.. gaps, .. gaps.SelectMany(static gap => HexCoord.SingleRing(gap, 1))];
        // CreateHex is tried only with a slot in hand; if it refuses, the method returns before
        // Confirm.
        if ((FindShortening(tile, surroundings) ?? FindSlotOutside(tile, surroundings) ?? FindSlotOutside(tile, gaps)) is not (HexCoord place, int rotation)
            || !_gameManager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false))
            return Task.FromResult(false);

        Bot.Confirm();
        return Task.FromResult(true);
    }

    protected override void OnStart(CompositeDisposable subscriptions)
    {
        World world = Runtime.Current.World;
        _grid = world.Require<GridBehaviour>();
        _gameManager = world.Require<GameManager>();
        _manager = world.Require<NavMeshQuestManager>();
        _planner = new WayPlanner(_grid);
    }

    /// <summary>The empty places on the way to each open target; null for a way that is closed.</summary>
    private IEnumerable<List<HexCoord>?> PlanWays()
    {
        if (_manager.Controller.Value?.Model is not { } model)
            yield break;

        foreach (NavMeshQuestTargetHex target in model.Targets.Values)
        {
            // A target whose cover has no actor is left out, as there is no place to plan from.
            if (!target.Reached && model.GetActorWithCoverType(target.CoverType) is { } actor)
                yield return _planner.FindGaps(actor.HexCoord, target.HexCoord, target.CoverType);
        }
    }

    /// <summary>
    /// A closed way counts as 2 * 12 = 24, while an open one has at most 12 gaps, so opening a way
    /// always lowers the sum. One way with 3 gaps and one closed way make 27.
    /// </summary>
    private int CountGaps() => PlanWays().Sum(static way => way?.Count ?? 2 * WayPlanner.MostGaps);

    /// <summary>
    /// Starts from the count without the tile and takes only strictly lower ones. Ties keep the
    /// earlier find, and a tile that shortens nothing gives null.
    /// </summary>
    private BotHexPosition? FindShortening(HexCoverData tile, HashSet<HexCoord> places)
    {
        (BotHexPosition? best, int fewest) = (null, CountGaps());
        // A tile with a single element is the same at each rotation, so one try is enough.
        int rotations = tile.Elements.Count == 1 || tile.HexState == HexStates.RotationDisable ? 1 : 6;
        foreach (HexCoord place in places.Where(IsOpenSlot))
        {
            for (int rotation = 0; rotation < rotations; rotation++)
            {
                _planner.Trial = (place, tile, rotation);
                if (CountGaps() is var gaps && gaps < fewest)
                    (best, fewest) = (new BotHexPosition(place, rotation), gaps);
            }
        }

        // Left set, the trial tile would count as placed in all later plans.
        _planner.Trial = null;
        return best;
    }

    private BotHexPosition? FindSlotOutside(HexCoverData tile, HashSet<HexCoord> places)
    {
        // Slots that are not open are avoided too, along with the given places.
        List<HexCoord> avoided = [.. _grid.BoundHexes.Keys.Where(slot => places.Contains(slot) || !IsOpenSlot(slot))];
        return _grid.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation, Bot.Settings.Intelligence, avoided)
            ? new BotHexPosition(place, rotation)
            : null;
    }

    /// <summary>
    /// A place without a bound hex gives null, and the comparison with null is false.
    /// </summary>
    private bool IsOpenSlot(HexCoord place) => _grid.GetBoundHex(place)?.State > BoundHex.States.Disabled;
}
