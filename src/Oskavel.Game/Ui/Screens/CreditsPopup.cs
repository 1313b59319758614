/*
 * Builds a card with a scrolling list of chapters from CreditsConfig and a version line below it.
 * Each chapter becomes a column with its heading, followed by a role and a name for each person.
 * Null chapters and persons are skipped.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Says who made the game.</summary>
public sealed class CreditsPopup : Popup
{
    public CreditsPopup() => Prewarm = false;

    protected override void Build(UiNode root)
    {
        CreditsConfig config = ConfigAssets.Get<CreditsConfig>();
        UiNode card = AddCard(root, Localization.LocalizeCode(config.TittleKey));
        // The list has a fixed size, so longer credits scroll inside it and don't stretch the
        // card.
        ScrollView list = card.AddList(spacing: 28);
        ((UiNode)list.Object).SizeDelta = new Vector2(520, 340);
        foreach (CreditsData.Chapter? chapter in config.GetCreditsData().GetChapters)
        {
            if (chapter != null)
                AddChapter(list.Content!, chapter);
        }

        card.AddText("", Theme.Current.Small).Node.Add<VersionInfo>();
    }

    /// <summary>
    /// A chapter without persons still shows its heading.
    /// </summary>
    private static void AddChapter(UiNode list, CreditsData.Chapter chapter)
    {
        UiNode item = list.AddChild("Chapter");
        item.Add<ColumnLayout>(column => (column.Spacing, column.FillsAcross) = (10, true));
        AddText(chapter.GetTittle, Theme.Current.Heading);
        foreach (CreditsData.Person? person in chapter.GetPersons)
        {
            if (person == null)
                continue;

            AddText(person.GetRole, Theme.Current.Small);
            AddText(person.GetName, Theme.Current.Body with { Color = Theme.Current.Ink });
        }

        // Titles, roles and names are shown as written, because marks in them aren't read as
        // formatting.
        void AddText(string text, TextStyle style) => item.AddText(text, style).ReadsMarks = false;
    }
}
