namespace Dunetrekka.Studio;

/// <summary>The figures of one file.</summary>
public sealed record Report(string Name, Figure[] Figures)
{
    /// <summary>Prints a line for each file and then what was missed; false if anything was.</summary>
    public static bool Print(IReadOnlyList<Report> reports)
    {
        const int ColumnsAtOnce = 9, NameWidth = 34;
        foreach (var names in reports.SelectMany(report => report.Figures).Select(figure => figure.Name).Distinct().Chunk(ColumnsAtOnce))
        {
            Row("", names);
            foreach (var report in reports) Row(report.Name, names.Select(name => $"{report.Figures.FirstOrDefault(one => one.Name == name)}"));
            Console.WriteLine();

            void Row(string title, IEnumerable<string> cells) => Console.WriteLine(
                title.PadRight(NameWidth) + string.Concat(cells.Zip(names, (cell, name) => cell.PadLeft(Math.Max(name.Length, 8) + 2))));
        }

        var missed = reports.SelectMany(report => report.Figures.Where(figure => !figure.IsMet), (report, figure) => (report, figure))
            .ToArray();
        foreach (var (report, figure) in missed)
            Console.WriteLine($"MISSED {report.Name}: {figure.Name} is {figure.Value:0.####}, not {figure.Limit}");
        return missed.Length == 0;
    }
}
