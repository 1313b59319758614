namespace Oskavel.Game.Features.Skills.Views;

/// <summary>The button of a skill that shows nothing but its charges.</summary>
public sealed class SimpleSkillButton : SkillButtonBase;
