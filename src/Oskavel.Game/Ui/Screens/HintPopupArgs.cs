/*
 * Tells HintPopup what to explain; left unset, HintType is TilesIndicator.
 */
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens;

public sealed class HintPopupArgs : PopupArgs
{
    public HintTypes HintType { get; init; }
}
