-- One of Five Doors
local s, id = GetID()

local KINDS = {TYPE_RITUAL, TYPE_FUSION, TYPE_SYNCHRO, TYPE_XYZ, TYPE_PENDULUM}

function s.target(e, p)
  local texts = {}
  for i = 1, #KINDS do texts[i] = aux.Stringid(id, i - 1) end
  e:SetLabel(Duel.SelectOption(p, table.unpack(texts)))
end

function s.operation(e, p)
  local kind, untilNextEnd = KINDS[e:GetLabel()], {RESET_PHASE + PHASE_END, 2}
  local function isOfKind(c) return c:IsMonster() and c:IsType(kind) end
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1}, filter = isOfKind, reset = untilNextEnd}, p)
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = isOfKind, reset = untilNextEnd}, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_NEGATE, target = s.target, operation = s.operation})
end
