using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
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
    private static readonly Vector2 ButtonSize = new(88, 78);

    private UiNode _bag = null!;

    protected override void Build(UiNode root)
    {
        const float CoinSize = 36, BadgeHeight = 24;
        root.SizeDelta = ButtonSize + new Vector2(0, BadgeHeight / 2);
        _bag = root.AddChild("Bag of coins").Fill();
        UiNode visual = _bag.AddChild("Visual").Fill(), active = visual.AddChild("To take").Fill();
        ButtonStyle style = Theme.Current.QuietButton with
        {
            Size = ButtonSize,
            IconSize = 16,
            Text = Theme.Current.QuietButton.Text with { Size = 19 },
            Padding = new Insets(6, 14, 6, 40),
        };
        Button take = active.AddRewardedButton(SoftRewardButton.Place, onClick: null, "-", style);
        take.Object.Name = "Take the bag";
        take.Node.At(Align.Top, ButtonSize);
        take.Node.AddIcon("coin", CoinSize).Node.At(Align.Top, new Vector2(CoinSize), new Vector2(0, -7));
        _bag.Add(new SoftRewardButton
        {
            VisualRoot = visual,
            ActiveRoot = active,
            RewardButton = take,
            RewardText = take.Object.RequireInChildren<Label>(),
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
