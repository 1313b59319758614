/*
 * Fills the unlock screen's picture area for a skill. BuildPicture creates the medal, its image
 * and the description label once, and SetupImpl writes the sprite and texts of the skill in
 * question into them, so it depends on BuildPicture having run.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>Presents a new skill by its picture and what it does.</summary>
public sealed class SkillUnlockStateUI : BaseUnlockStateUI<SkillUnlock>
{
    private Image _skillImage = null!;
    private Label _descriptionText = null!;

    protected override void BuildPicture(UiNode place)
    {
        UiNode emblem = place.AddChild("Emblem").AlongTop(190, below: 14);
        emblem.AddRays(240);
        _skillImage = emblem.AddMedal(170, ContemporaryLooks.Lake).Node.AddIcon("hint", 96);
        _descriptionText = AddDescription(place, height: 72);
    }

    /// <summary>
    /// Everything shown comes from the skill's config, found by the unlock's type. GetSkillConfig
    /// throws for a type it doesn't know, so a new skill needs its case there before it can be
    /// presented.
    /// </summary>
    protected override void SetupImpl(SkillUnlock unlock)
    {
        SkillConfig skill = Runtime.Current.World.Require<SkillsManager>().Config.GetSkillConfig(unlock.SkillType);
        _skillImage.Sprite = Sprites.Get(skill.SkillSprite);
        NameText.Text = Localization.LocalizeCode(skill.NameKey);
        _descriptionText.Text = Localization.LocalizeCode(skill.DescriptionKey);
    }
}
