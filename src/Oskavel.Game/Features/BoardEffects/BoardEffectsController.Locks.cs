using Oskavel.Engine.App;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>
/// Locked areas and spreading blocks. Locks leave the model the moment their flag is done; the views are told, and the free slots
/// come back, when the flag's animation is over. A tile that is placed earlier brings the slots back with it.
/// </summary>
public sealed partial class BoardEffectsController
{
    private readonly CompositeDisposable _openings = new();

    public bool IsGridPosUnlocked(HexCoord gridPos) => Model.GetHex(gridPos) is not { IsLocked: true };

    public void TryRemoveBoundHex(HexCoord hexCoord) => _grid.RemoveBoundHex(hexCoord);

    /// <summary>The cells whose first effect of a class belongs to a locked area.</summary>
    public List<Hex> GetHexesWithEffectAndSubGroupId<T>(int subGroupId) where T : EffectBase, ISubGroupedBoardEffect =>
        [.. Model.Hexes.Values.Where(hex => hex.GetEffect<T>()?.GetSubGroupId() == subGroupId)];

    /// <summary>Every flag of the keys' group gets all of them.</summary>
    public void OnKeyCollected(KeysForLocksEffect keys)
    {
        SoundManager.Instance.PlaySound(SoundPlacements.BOARD_EFFECT_KEY_COLLECTED);
        List<Hex> opening = [];
        foreach ((_, Hex hex) in Model.Hexes)
        {
            if (hex.GetEffect<FlagForLocksEffect>() is not { } flag || flag.GroupId != keys.GroupId)
                continue;

            flag.SetAmount(flag.KeysCollected + keys.Amount);
            hex.CallUpdate(false);
            if (flag.KeysCollected < flag.KeysRequired)
                continue;

            TakeOutLocks<LockWithKeysEffect>(flag.SubGroupId, opening);
            hex.RemoveEffectFromData(flag);
            opening.Add(hex);
        }

        OpenAfter(_config.MainViewConfig.FlagWithKeysUnlockAnimationTime, opening);
    }

    /// <summary>Counts down every turn flag and block.</summary>
    public void OnTurnCompleted()
    {
        List<Hex> ticked = [];
        List<(Hex Hex, FlagForLocksTurnEffect Flag)> finished = [];
        List<(HexCoord From, int Turns)> spreads = [];
        foreach ((HexCoord place, Hex hex) in Model.Hexes)
        {
            for (int i = 0; i < hex.Effects.Count; i++)
            {
                switch (hex.Effects[i])
                {
                    case FlagForLocksTurnEffect flag:
                        flag.TurnElapsed();
                        ticked.Add(hex);
                        if (flag.Turns <= 0)
                            finished.Add((hex, flag));
                        break;
                    case BoundBlockEffect block:
                        block.TurnElapsed();
                        ticked.Add(hex);
                        if (block.TurnsBeforeSpread <= 0)
                        {
                            block.TurnsBeforeSpread = block.TurnsAfterSpread;
                            spreads.Add((place, block.TurnsAfterSpread));
                        }

                        break;
                }
            }
        }

        foreach ((HexCoord from, int turns) in spreads)
            Spread(from, turns);
        foreach (Hex hex in ticked)
            hex.CallUpdate(false);
        if (finished.Count > 0)
            OpenTurnAreas(finished);
    }

    private void OpenTurnAreas(List<(Hex Hex, FlagForLocksTurnEffect Flag)> finished)
    {
        SoundManager.Instance.PlaySound(SoundPlacements.BOARD_EFFECT_AREA_OPEND);
        List<Hex> opening = finished.ConvertAll(area => area.Hex);
        foreach ((Hex hex, FlagForLocksTurnEffect flag) in finished)
        {
            hex.RemoveEffectFromData(flag);
            TakeOutLocks<LockWithTurnsEffect>(flag.SubGroupId, opening);
        }

        OpenAfter(_config.MainViewConfig.FlagWithTurnsUnlockAnimationTime, opening);
    }

    private void Spread(HexCoord from, int turns)
    {
        foreach (HexCoord place in from.Neighbors())
        {
            // Only a placed tile breaks a block, so without a free slot the level could be neither won nor lost.
            bool isLastSlot = _grid.BoundHexes.Count == 1 && _grid.CheckBound(place);
            if (isLastSlot || _grid.IsGameHexExists(place))
                continue;

            Model.CreateEffect(place, new BoundBlockEffect(turns, turns));
            TryRemoveBoundHex(place);
        }
    }

    /// <summary>The cell of a broken block stays in the model, also when it is empty.</summary>
    private void BreakBlocksAround(HexCoord hexCoord)
    {
        foreach (HexCoord place in hexCoord.Neighbors())
        {
            while (Model.GetHex(place) is { } hex && hex.HasEffect(EffectTypes.BoundBlock))
            {
                hex.RemoveEffect(EffectTypes.BoundBlock);
                _grid.RestoreBoundHex(place);
            }
        }
    }

    private void TakeOutLocks<T>(int subGroupId, List<Hex> opening) where T : EffectBase, ISubGroupedBoardEffect
    {
        foreach (Hex hex in GetHexesWithEffectAndSubGroupId<T>(subGroupId))
        {
            hex.RemoveEffectFromData(hex.GetEffect<T>()!);
            opening.Add(hex);
        }
    }

    private void OpenAfter(float seconds, List<Hex> hexes)
    {
        if (hexes.Count > 0)
            Runtime.Current.Timers.After(seconds, () => hexes.ForEach(Open), realTime: true).AddTo(_openings);
    }

    private void Open(Hex hex)
    {
        // Meanwhile the cell may have been collected, and another may lie in its place.
        if (Model.GetHex(hex.HexCoord) == hex)
        {
            if (hex.HasEffects())
            {
                hex.CallUpdate(true);
                Model.RemoveLockedEffect(hex.HexCoord);
            }
            else
            {
                Model.RemoveHex(hex.HexCoord);
            }
        }

        _grid.RestoreBoundHex(hex.HexCoord);
    }

    /// <summary>Slots age with each tile. Those of an area that is still opening would miss this one, but not if the level were resumed.</summary>
    private void OfferOpenPlaces()
    {
        foreach (HexCoord place in Model.Hexes.Keys)
            _grid.RestoreBoundHex(place);
    }

    private void RemoveLockedSlots()
    {
        foreach ((HexCoord place, Hex hex) in Model.Hexes)
        {
            if (hex.IsLocked)
                TryRemoveBoundHex(place);
        }
    }
}
