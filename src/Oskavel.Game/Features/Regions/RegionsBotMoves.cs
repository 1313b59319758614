using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Game.Features.Regions;

public sealed class RegionsBotMoves : BotMoves
{
    public override IEnumerable<PopupAnswer> Answers =>
    [
        PopupAnswer.Choosing<RegionUnlockForAdsPopup>(() => Bot.Settings.AutoGetKeys ? true : null),
        PopupAnswer.Choosing<RegionUnlockConfirmPopup>(() => true),
    ];
}
