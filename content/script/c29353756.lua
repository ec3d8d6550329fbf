-- Five o'Clock Passenger, Already Inside
local s = GetID()

function s.isAboard(m) return m:IsFaceup() and m:IsLevel(5) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isAboard, LOCATION_MZONE),
  })
end
