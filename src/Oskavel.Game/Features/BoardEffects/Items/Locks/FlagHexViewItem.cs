using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>The sign of a locked area on the screen: what is still needed to open it, and the rewards that lie in it.</summary>
public abstract class FlagHexViewItem : HexViewItem, ILockedAreaViewItem, IMaxCountHexViewItem
{
    public const string Idle = "Idle";
    public const string TryUnlock = "FlagForLocksTryUnlock";
    public const string Unlock = "FlagForLocksUnlock";
    public const string Speed = "Speed";
    public const string ThrowEvent = "ThrowSpheres";

    private IReadOnlyDictionary<EffectTypes, List<Hex>> _hexesCoords = new Dictionary<EffectTypes, List<Hex>>();
    private Vector3? _areaCentre;

    public Label AmountLabel { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public LockedAreaRewardView LockedAreaRewardView { get; init; } = null!;

    /// <summary>The parent of the texts that show by how much the count has dropped.</summary>
    public UiNode PopUpRoot { get; init; } = null!;

    protected static BoardEffectsMainViewConfig MainViewConfig => ConfigAssets.Get<BoardEffectsMainViewConfig>();

    /// <summary>In seconds.</summary>
    protected abstract float UnlockTime { get; }

    /// <summary>The seconds of the animation that play within <see cref="UnlockTime"/>.</summary>
    protected abstract float AnimationLength { get; }

    /// <summary>The part of <see cref="UnlockTime"/> that a sphere flies for.</summary>
    protected abstract float FlightShare { get; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        Animator.Reset();
        Clear();
    }

    public abstract void SetCountLabel(int amount, int max, int last);

    public void SetArea(IReadOnlyList<Hex> area, Vector3 centre) => (_hexesCoords, _areaCentre) = (LockedAreaRewardView.ProcessRewards(area), centre);

    /// <summary>Sends a sphere from the centre of the area to each of its rewards.</summary>
    public void ThrowSpheres()
    {
        if (_areaCentre is not { } centre)
            return;

        foreach (Hex hex in _hexesCoords.Values.SelectMany(static hexes => hexes))
            Pool.Instance.CreateObject(CellTemplates.Throwing, Pool.Instance.Object)!.Throw(centre, hex.HexCoord.WorldPosition(), UnlockTime * FlightShare);
    }

    public override void Remove(Action<bool> callback)
    {
        if (_areaCentre is { } centre)
            Pool.Instance.CreateObject(TileEffects.Fireworks, Pool.Instance.Object, centre, Quaternion.Identity);
        After(UnlockTime * 0.9f, () =>
        {
            Object.LocalScale = Vector3.Zero;
            Animator.Play(Idle);
            After(UnlockTime * 0.1f, () => callback(true));
        });
    }

    protected override void OnWake() => Animator.Called += _ => ThrowSpheres();

    /// <param name="drop">By how much the count has just fallen.</param>
    protected void ShowCount(int left, int drop)
    {
        AmountLabel.Text = $"{Math.Max(left, 0)}";
        if (drop <= 0 && left > 0)
            return;

        if (drop > 0)
            Pool.Instance.CreateObject(ItemTemplatesUi.AmountPopUp, PopUpRoot)!.Initialize($"-{drop}", UnlockTime * 0.7f);
        Animator.SetFloat(Speed, AnimationLength / UnlockTime);
        Animator.Play(left > 0 ? TryUnlock : Unlock);
    }

    private void Clear()
    {
        LockedAreaRewardView.Clear();
        (_hexesCoords, _areaCentre) = (new Dictionary<EffectTypes, List<Hex>>(), null);
    }
}
