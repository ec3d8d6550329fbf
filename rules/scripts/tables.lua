-- The table library that card scripts use, in a duel and where they are only read. Precedes another script in one chunk.

-- The native forms of these loop up to a table's length, which a table with gaps can make huge, and count as one instruction.
do
  local MAX_VALUES = 4096
  local concat, unpack, select = table.concat, table.unpack, select
  table.move = nil

  local function range(list, first, last)
    first, last = first or 1, last or #list
    if last + 0.0 - first >= MAX_VALUES then error("too many values", 3) end
    return first, last
  end

  function table.unpack(list, first, last) return unpack(list, range(list, first, last)) end

  function table.concat(list, separator, first, last) return concat(list, separator, range(list, first, last)) end

  function table.insert(list, ...)
    local last = #list + 1
    if select("#", ...) == 1 then list[last] = ... return end
    local at, value = ...
    if at < 1 or at > last then error("position out of bounds", 2) end
    for i = last, at + 1, -1 do list[i] = list[i - 1] end
    list[at] = value
  end

  function table.remove(list, at)
    local last = #list
    at = at or last
    local value = list[at]
    if at < 1 or at > last then return value end
    for i = at, last do list[i] = list[i + 1] end
    return value
  end
end

local function merge(list, less)
  local count, from, to = #list, list, {}
  local width = 1
  while width < count do
    for low = 1, count, 2 * width do
      local middle, high = math.min(low + width, count + 1), math.min(low + 2 * width, count + 1)
      local left, right = low, middle
      for i = low, high - 1 do
        if left < middle and (right >= high or not less(from[right], from[left])) then
          to[i], left = from[left], left + 1
        else
          to[i], right = from[right], right + 1
        end
      end
    end
    from, to, width = to, from, 2 * width
  end
  return from
end

local function below(a, b) return a < b end

-- A stable sort whose comparison may wait.
table.sort = function(list, less)
  local sorted = merge({table.unpack(list)}, less or below)
  for i = 1, #sorted do list[i] = sorted[i] end
end
