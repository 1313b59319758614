using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Monetization.HudOffers.Views;

/// <summary>The offer's place in the HUD. An item that is fading out may share it with the next one.</summary>
public sealed class HudOfferUIPanel : UIElementBase
{
    private readonly UITemplate<HudOfferUIItem> _itemTemplate = new();
    private UiNode _root = null!;
    private HudOfferUIItem? _item;

    protected override void Build(UiNode root) => (_root = root).SizeDelta = HudOfferUIItem.Size;

    protected override void OnWake()
    {
        base.OnWake();
        var manager = Runtime.Current.World.Require<HudOfferManager>();
        manager.CurrentOffer.Subscribe(offer =>
        {
            if (_item.Alive())
                _item!.Hide();
            _item = offer == null ? null : _itemTemplate.Create(_root);
            _item?.Init(offer!, manager);
        }).AddTo(_compositeDisposable);
    }
}
