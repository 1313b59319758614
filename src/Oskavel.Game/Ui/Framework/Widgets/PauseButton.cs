/*
 * Binds the popup-opening base to PausePopup and adds nothing else.
 */
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Ui.Framework.Widgets;

public sealed class PauseButton : PopupButton<PausePopup>;
