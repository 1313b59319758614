/*
 * Shows those options whose text contains the filter, each in a clickable row. Filter reads the
 * options anew, maps rows to option indices, reuses or adds rows, and finally calls Select to
 * paint the selected one. Callers whose options change must call Refresh, because nothing here
 * watches them. Indices given and reported always refer to the full list of options, not to the
 * visible rows.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>A list of options with a filter above it. One of them is selected; a click on that one reports it again.</summary>
public sealed class DevMenuListSelector : Component
{
    /// <summary>
    /// With exactly 100 matches all are listed; with 101 a single hint takes their place.
    /// </summary>
    private const int MostOptions = 100;

    /// <summary>
    /// Rows are only ever added. Those not needed are hidden and used again by a later filter.
    /// </summary>
    private readonly List<Row> _listOptions = [];
    private readonly UiNode _listContainer;
    private readonly Func<IReadOnlyList<string>> _getOptions;
    private readonly Action<int> _onSelect;

    /// <summary>The index of the option in each row that can be chosen.</summary>
    private int[] _listOptionsIndices = [];

    private DevMenuListSelector(UiNode listContainer, TextField filterInput, Func<IReadOnlyList<string>> getOptions, Action<int> onSelect) =>
        (_listContainer, FilterInput, _getOptions, _onSelect) = (listContainer, filterInput, getOptions, onSelect);

    public TextField FilterInput { get; }

    /// <summary>
    /// May point to an option that the filter hides; then no row is highlighted, and the selection
    /// stays.
    /// </summary>
    public int SelectedOptionIndex { get; private set; }

    /// <summary>Selects an option without reporting it.</summary>
    public void Select(int optionIndex)
    {
        SelectedOptionIndex = optionIndex;
        foreach ((int index, Row row) in _listOptions.Index())
        {
            // The length check covers hidden rows and the hint row, which have no option behind
            // them.
            bool isSelected = index < _listOptionsIndices.Length && _listOptionsIndices[index] == optionIndex;
            (isSelected ? DevLooks.MainButton.Face : DevLooks.Well).ApplyTo(row.Face);
        }
    }

    /// <summary>Reads the options anew.</summary>
    public void Refresh() => Filter(FilterInput.Text);

    internal static DevMenuListSelector Create(
        UiNode parent, string label, Func<IReadOnlyList<string>> optionsFunc, int initialSelection, Action<int> onSelect)
    {
        UiNode node = parent.AddPanel(DevLooks.Row, label).Node.AsColumn(spacing: 0);
        TextField filter = node.AddLabelledRow(label).Row.AddField(200);
        UiNode list = node.AddChild("Options").AsColumn(new Insets(4), spacing: 2);
        return node.Add(new DevMenuListSelector(list, filter, optionsFunc, onSelect) { SelectedOptionIndex = initialSelection });
    }

    protected override void OnStart()
    {
        // The first reading of the options waits until the start, and from then on each change of
        // the filter text runs it again.
        Refresh();
        FilterInput.Changed.Subscribe(Filter);
    }

    private void Filter(string filter)
    {
        IReadOnlyList<string> options = _getOptions();
        // Ignores case, and an empty filter matches everything. If options 2, 5 and 9 match, the
        // array is [2, 5, 9], and a click on row 1 means option 5.
        int[] matching = [.. Enumerable.Range(0, options.Count).Where(index => options[index].Contains(filter, StringComparison.OrdinalIgnoreCase))];
        bool areTooMany = matching.Length > MostOptions;
        // Empty while the hint is shown, so that no row can be taken for an option.
        _listOptionsIndices = areTooMany ? [] : matching;
        string[] texts = areTooMany ? ["Too many options, filter more..."] : [.. matching.Select(index => options[index])];

        while (_listOptions.Count < texts.Length)
            AddRow(_listOptions.Count);
        foreach ((int index, Row row) in _listOptions.Index())
        {
            row.Face.Node.SetActive(index < texts.Length);
            row.Face.Node.Name = row.Text.Text = texts.ElementAtOrDefault(index) ?? "";
            // The hint reuses the first row, which must not be clickable then, as a click would
            // look up an index that is not there.
            row.Button.IsInteractable = !areTooMany;
        }

        // Paints the rows again, since the same row may now stand for another option.
        Select(SelectedOptionIndex);
    }

    private void AddRow(int index)
    {
        Image face = _listContainer.AddPanel(DevLooks.Well);
        var row = new Row(face, face.Node.AsRow(new Insets(DevLooks.Margin, 0)).AddCaption(""), face.Node.Add<Button>());
        // The handler keeps the row's number, not the option's, and looks the option up at the
        // click. That keeps it right after the filter has changed.
        row.Button.Clicked.Subscribe(_ =>
        {
            Select(_listOptionsIndices[index]);
            _onSelect(SelectedOptionIndex);
        });
        _listOptions.Add(row);
    }

    private sealed record Row(Image Face, Label Text, Button Button);
}
