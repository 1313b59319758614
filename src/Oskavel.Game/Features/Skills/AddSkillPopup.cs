using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Skills;

/// <summary>Offers more of a skill that is used up.</summary>
public abstract class AddSkillPopup : Popup;
