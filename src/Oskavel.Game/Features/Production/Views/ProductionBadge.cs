using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>
/// A building's cover in a ring that fills towards its next level. The pending tile's share is a second, golden fill, and a mark says
/// when it would complete the level.
/// </summary>
public sealed class ProductionBadge : Component
{
    /// <summary>How quickly a fill follows its value, per second.</summary>
    private const float FillRate = 12;

    private static readonly Color Gold = Color.Parse("FFB92E");

    private float _curFill;
    private float _targetFill;

    public required Image CurProgressImage { get; init; }
    public required Image TargetProgressImage { get; init; }
    public required UiNode RewardRoot { get; init; }
    public required Label RewardText { get; init; }
    public required CoverTypeIcon CoverTypeIcon { get; init; }
    public required AuthoredTween Pulse { get; init; }

    /// <summary>Builds a badge in the middle of a round face.</summary>
    /// <param name="diameter">Of the ring.</param>
    /// <param name="rewardOffset">From the middle of the ring to that of the reward mark.</param>
    public static ProductionBadge AddTo(UiNode face, float diameter, Vector2 rewardOffset)
    {
        Theme theme = Theme.Current;
        face.AddDisc("Track", diameter, theme.Track.Color);
        Image preview = face.AddDisc("Preview", diameter, Gold), applied = face.AddDisc("Progress", diameter, theme.BrightAccent);
        (preview.FillKind, applied.FillKind) = (FillKind.Clockwise, FillKind.Clockwise);
        face.AddDisc("Middle", diameter * 0.7f, theme.Panel.Color);
        Image icon = face.AddIcon("cover_hidden", diameter * 0.6f);

        UiNode reward = face.AddBackground(new PanelStyle(new PanelShape { Radius = 18, Shadow = 8, ShadowDrop = 3 }, Gold), "Reward");
        reward.At(Align.Center, new Vector2(76, 36), rewardOffset);
        reward.AddIcon("tile", 28).Node.At(Align.Left, new Vector2(28), new Vector2(7, 0));
        Label amount = reward.AddNumber(left: 35, right: 8);
        amount.FontSize = 24;
        return face.Add(new ProductionBadge
        {
            CurProgressImage = applied,
            TargetProgressImage = preview,
            RewardRoot = reward,
            RewardText = amount,
            CoverTypeIcon = icon.Node.Add(new CoverTypeIcon { Image = icon }),
            Pulse = face.AddPulse(strength: 0.25f),
        });
    }

    /// <summary>Builds the badge of an off-screen pointer, whose root grows so that the reward mark stays in the window.</summary>
    public static ProductionBadge AddToPin(UiNode face, float pinDiameter, UiNode pointerRoot)
    {
        pointerRoot.SizeDelta += new Vector2(0, 32);
        return AddTo(face, pinDiameter - 8, rewardOffset: new Vector2(0, pinDiameter / 2 + 14));
    }

    /// <summary>The caller disposes the result when the badge is no longer shown.</summary>
    public IDisposable Follow(ProductionBuilding production)
    {
        CoverTypeIcon.SetCoverType(production.GameHex.HexCoverData!.Biome, production.CoverType, hide: false, isGrayscale: false);
        IDisposable following = Observable
            .Merge(
                production.CurrentRewardProgress, production.TargetRewardProgress, production.CurRewardNum,
                production.CurrentLevelProgressNext, production.TargetRewardProgressNext, production.NextRewardNum)
            .Subscribe(_ => Show(production));
        (CurProgressImage.Fill, TargetProgressImage.Fill) = (_curFill, _targetFill);
        return Disposable.Combine(following, production.CurRewardNum.Skip(1).Subscribe(_ => Pulse.Restart()));
    }

    protected override void OnFrame()
    {
        float rest = MathF.Exp(-FillRate * Runtime.Current.Clock.RealDeltaTime);
        Ease(CurProgressImage, _curFill);
        Ease(TargetProgressImage, _targetFill);

        void Ease(Image image, float fill) => image.Fill = MathF.Abs(image.Fill - fill) < 0.003f ? fill : float.Lerp(fill, image.Fill, rest);
    }

    private static float GetFill(int progress, int target) => Math.Clamp((float)progress / (target == 0 ? 1 : target), 0, 1);

    private void Show(ProductionBuilding production)
    {
        bool pays = production.LevelsDue > 0;
        _curFill = GetFill(production.CurrentRewardProgress.Value, production.TargetRewardProgress.Value);
        _targetFill = pays ? 1 : GetFill(production.CurrentLevelProgressNext.Value, production.TargetRewardProgressNext.Value);
        RewardRoot.SetActive(pays);
        if (pays)
            RewardText.Text = $"+{production.TilesDue}";
    }
}
