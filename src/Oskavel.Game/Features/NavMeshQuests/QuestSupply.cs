/*
 * Raises the odds of covers with open targets in the tile generator and in the unique and super
 * tile managers, and puts prepared tiles into the hand. IncreaseCoverChances notes each raised
 * cover in a set, and the restore methods use that set to take the same amounts back just once.
 * The session of the raise is kept as well, because it decides whether the generator's share must
 * be undone.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Deals the player more of the covers that the travellers still need.</summary>
internal sealed class QuestSupply(NavMeshQuestManagerConfig config, Model model, GameManager gameManager)
{
    private readonly TileGenerator _generator = Runtime.Current.World.Require<TileGenerator>();
    private readonly TilesHand _hand = Runtime.Current.World.Require<TilesHand>();
    private readonly UniqueTilesManager _uniqueTiles = Runtime.Current.World.Require<UniqueTilesManager>();
    private readonly SuperTilesManager _superTiles = Runtime.Current.World.Require<SuperTilesManager>();
    private readonly HashSet<CoverTypes> _raisedCovers = [];
    private Session? _raisedIn;

    /// <summary>
    /// Evaluated anew at each loop, so it follows the targets as they are reached. Three open
    /// targets of one cover yield that cover once.
    /// </summary>
    private IEnumerable<CoverTypes> NeededCovers =>
        model.Targets.Values.Where(static target => !target.Reached).Select(static target => target.CoverType).Distinct();

    public void IncreaseCoverChances()
    {
        // Set before the loop, because ChangeChances compares it with the current session.
        _raisedIn = gameManager.Session.Value;
        foreach (CoverTypes cover in NeededCovers)
        {
            // Add returns false for a cover that is raised already, so repeated calls do not pile
            // up.
            if (_raisedCovers.Add(cover))
                ChangeChances(cover, sign: 1);
        }
    }

    public void RestoreCoverChances(CoverTypes cover)
    {
        if (_raisedCovers.Remove(cover))
            ChangeChances(cover, sign: -1);
    }

    public void RestoreAllCoverChances()
    {
        // Loops over a copy, because each call removes its cover from the set.
        foreach (CoverTypes cover in _raisedCovers.ToArray())
            RestoreCoverChances(cover);
        // Cleared last, since the calls above still compare it.
        _raisedIn = null;
    }

    /// <summary>Puts one prepared tile of each needed cover at the head of the hand.</summary>
    public void AddQuestTileToHand()
    {
        foreach (CoverTypes cover in NeededCovers)
        {
            // A cover without configured tiles is passed over.
            if (config.GetPredefinedStartTiles(cover) is { Count: > 0 } tiles)
                _hand.AddTileToHead(_generator.Generator.GeneratePredefineTile(tiles.RandomElement()));
        }

        _hand.TrimTiles();
    }

    /// <summary>
    /// Sign is 1 to raise and -1 to take back. Taking back in a later session must skip the
    /// generator, or its fresh chance would drop below its starting value.
    /// </summary>
    private void ChangeChances(CoverTypes cover, int sign)
    {
        // The generator resets its chances for each session; the two managers keep their weights.
        if (_raisedIn == gameManager.Session.Value)
            _generator.AddChanceToGenerator(cover, sign * config.IncreaseTileProbabilityValue);
        _uniqueTiles.ModifyCoverTypeWeight(cover, sign * config.UniqueTileAdditionalWeight);
        _superTiles.ModifyCoverTypeWeight(cover, sign * config.SuperTileAdditionalWeight);
    }
}
