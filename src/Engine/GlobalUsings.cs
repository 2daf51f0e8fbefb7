global using Path = System.IO.Path;
