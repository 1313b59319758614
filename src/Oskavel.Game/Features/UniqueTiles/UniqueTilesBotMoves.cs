using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.UniqueTiles.Views;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>Answers offers. The bot places unique tiles like any other.</summary>
public sealed class UniqueTilesBotMoves : BotMoves
{
    public override IEnumerable<PopupAnswer> Answers =>
    [
        PopupAnswer.Choosing<UniqueTilesUnlockPopup>(() => Bot.Settings.AutoGetUniq switch { 2 => true, 1 => false, _ => null }),
        PopupAnswer.Closing<ClaimUniqueTilePopup>(),
    ];
}
