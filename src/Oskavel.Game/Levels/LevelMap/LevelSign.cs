using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>What is special about a level: a small sign on its medal on the map, and the same sign with a word in its popup.</summary>
/// <param name="TextKey">The code of the word. That of the sentence which a tap shows ends in "_tooltip".</param>
internal sealed record LevelSign(string Icon, Color Color, string TextKey)
{
    /// <summary>A level with more covers bears <see cref="ManyCovers"/>.</summary>
    public const int MostCoversWithoutSign = 4;

    public static readonly LevelSign Layout = new("home", ContemporaryLooks.Terracotta, "level_sign_layout");
    public static readonly LevelSign ManyCovers = new("many-covers", Color.White, "level_sign_many_covers");
    public static readonly LevelSign Hard = new("crown", Color.White, "level_sign_hard");

    public UiNode AddTo(UiNode row)
    {
        const float Height = 36;
        UiNode sign = row.AddBackground(Theme.Current.Pill.WithRadius(Height / 2), TextKey);
        sign.Add(new RowLayout { Spacing = 7, Padding = new Insets(12, 0, 14, 0), Align = Align.Center });
        sign.Add<LayoutItem>(item => item.PreferredHeight = Height);
        sign.AddIcon(Icon, 22, Color);
        sign.AddText(Localization.LocalizeCode(TextKey), Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink }).Wraps = false;
        sign.AddTooltipButton($"{TextKey}_tooltip");
        return sign;
    }
}
