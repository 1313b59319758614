using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>
/// The bag of coins beside the board. It shows from the first talent on, because coins buy little before, and takes no room while
/// all bags are taken.
/// </summary>
public sealed class HudSoftBag : UIElementBase
{
    private static readonly Vector2 ButtonSize = new(116, 80);

    private UiNode _bag = null!;

    protected override void Build(UiNode root)
    {
        const float BadgeHeight = 24;
        root.SizeDelta = ButtonSize + new Vector2(0, BadgeHeight / 2);
        _bag = root.AddChild("Bag of coins").Fill();
        UiNode visual = _bag.AddChild("Visual").Fill(), active = visual.AddChild("To take").Fill();
        (Button take, Label amount) = active.AddBagButton(ButtonSize);
        _bag.Add(new SoftRewardButton
        {
            VisualRoot = visual,
            ActiveRoot = active,
            RewardButton = take,
            RewardText = amount,
            RewardChargesCountText = active.AddBadge(Align.Bottom, new Vector2(56, BadgeHeight)),
        });
    }

    protected override void OnWake()
    {
        base.OnWake();
        PerkManager perks = Runtime.Current.World.Require<PerkManager>();
        perks.OnAvailabilityChangedAsObservable().Subscribe(_ => _bag.SetActive(perks.GetUnlockedPerksCount() > 0)).AddTo(_compositeDisposable);
    }
}
