using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Features.BoardEffects.Looks;

namespace Oskavel.Game.Features.BoardEffects.Views;

public sealed partial class HexView
{
    /// <summary>The part of the way to its place that the root on the screen covers in a second.</summary>
    private const float FollowRate = 30;

    /// <summary>How far beyond the view a cell's items still show, as a part of its size.</summary>
    private const float ViewMargin = 0.15f;

    private UiNode _canvas = null!;
    private Camera _gameCamera = null!;
    private BoardEffectsHexUi? _viewUI;
    private BoardEffectsRewardsUi? _rewardsUi;
    private float _lift;

    protected override void OnLateFrame()
    {
        if (_viewUI == null)
            return;

        float wanted = _gridBehaviour.CurrentGameHex.Value?.GridPos == Hex.HexCoord ? _itemsConfig.SelectedTileUiVerticalOffset : 0;
        if (wanted > 0 && _lift == 0)
            _viewUI.Object.MoveToFront();
        _lift = MathF.Abs(wanted - _lift) < 0.5f ? wanted : float.Lerp(_lift, wanted, MathF.Min(1, Runtime.Current.Clock.RealDeltaTime * FollowRate));
        PlaceUiRoot();
    }

    private BoardEffectsHexUi GetUiRoot()
    {
        if (_viewUI == null)
        {
            _viewUI = ItemTemplatesUi.CellRoot.Create(_canvas);
            PlaceUiRoot();
        }

        return _viewUI;
    }

    private BoardEffectsRewardsUi GetRewardsUi()
    {
        if (_rewardsUi == null)
        {
            int count = AllEffects.DistinctBy(static effect => effect.GetEffectKey())
                .Count(effect => _itemsConfig.GetHexViewItemForEffectByPriority(effect.EffectType, out bool isUi) != null && isUi);
            _rewardsUi = (count > 1 ? ItemTemplatesUi.Multiple : ItemTemplatesUi.Single).Create(GetUiRoot().Container);
            _rewardsUi.Init(Hex, _gridBehaviour);
        }

        return _rewardsUi;
    }

    private void DestroyUiRoot()
    {
        _viewUI?.Object.Destroy();
        (_viewUI, _rewardsUi) = (null, null);
    }

    /// <summary>The items have the size of their cell. Writes nothing while all is the same, so that a resting canvas is not painted again.</summary>
    private void PlaceUiRoot()
    {
        if (_viewUI?.Object is not UiNode root)
            return;

        bool hasArea = _subGroupedHexes.Count > 0;
        Vector3 seen = _gameCamera.WorldToViewport(hasArea ? _areaCentre : Hex.HexCoord.WorldPosition());
        Vector2 fromMiddle = new Vector2(seen.X, seen.Y) - new Vector2(0.5f);
        bool isInView = seen.Z > 0 && MathF.Max(MathF.Abs(fromMiddle.X), MathF.Abs(fromMiddle.Y)) < 0.5f + ViewMargin;

        // A flag stays active, since its opening is driven by its animation.
        root.SetActive(hasArea || isInView);
        _viewUI.Container.LocalScale = Object.LocalScale;
        Vector2 place = fromMiddle * _canvas.Size + new Vector2(0, _lift * root.LocalScale.Y);
        if (root.ActiveSelf && Vector2.DistanceSquared(root.AnchoredPosition, place) > 0.0001f)
            root.AnchoredPosition = place;
    }
}
