using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Opens over a level when the player wants a rest.</summary>
public sealed class PausePopup : Popup
{
    protected override void Build(UiNode root) => AddCard(root, Localization.LocalizeCode("pause"));
}
