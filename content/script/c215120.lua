-- Own Lantern
local s, id = GetID()

local OUTFIT = {215080, 215100, id}

function s.isDressed(e, p)
  if not aux.OwnPhase(PHASE_DRAW)(e, p) then return false end
  for _, piece in ipairs(OUTFIT) do
    if not Duel.Has(function(c) return c:IsFaceup() and c:IsCode(piece) end, p, LOCATION_SZONE) then return false end
  end
  return true
end

function s.initial_effect(c)
  aux.AddEquip(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = 200})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, targetRange = EQUIPPED, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, must = true, category = CATEGORY_DRAW, draws = 1, condition = s.isDressed,
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
