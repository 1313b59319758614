/*
 * Makes a cell a target while it holds keys outside a locked area. FollowTargets checks the cells
 * already on the board, then checks a cell again whenever the model reports a change to it.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Points to the keys that lie out of view, except those in locked areas.</summary>
public sealed class KeyTargetsUiLogic(Model model) : TargetsUiLogic<HexCoord>
{
    protected override void FollowTargets()
    {
        // Covers the cells that were created before the subscription below begins.
        foreach ((HexCoord hexCoord, _) in model.Hexes)
            Check(hexCoord);
        Observable.Merge(model.OnHexCreatedAsObservable(), model.OnHexUpdatedAsObservable(), model.OnHexRemovedAsObservable(), model.OonLockedEffectRemovedAsObservable())
            .Subscribe(Check).AddTo(_compositeDisposable);
        model.OnClearAsObservable().Subscribe(_ => Clear()).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Relies on Check, which adds a cell only after finding keys there.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(HexCoord target) =>
        [Create<KeyTargetPointerOffScreen>(pointer => pointer.SetGroup(FreeKeysAt(target)!.GetGroupId()))];

    protected override Vector3? GetWorldPos(HexCoord target) => target.WorldPosition();

    /// <summary>
    /// A missing cell, a locked one and one without keys give null alike, and Check then drops the
    /// target.
    /// </summary>
    private KeysForLocksEffect? FreeKeysAt(HexCoord hexCoord) =>
        model.GetHex(hexCoord) is { } hex && !hex.HasSubGroupedEffect() ? hex.GetEffect<KeysForLocksEffect>() : null;

    private void Check(HexCoord hexCoord)
    {
        if (FreeKeysAt(hexCoord) != null)
            Add(hexCoord);
        else
            Remove(hexCoord);
    }
}
