-- Embercrest Rekindling
local s, id = GetID()

function s.isFallen(m) return m:IsFaceup() and aux.IsEmbercrestMonster(m) end
function s.isHolder(m) return m:IsFaceup() and m:IsRank(4) end

function s.operation(e, p)
  Duel.RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, 0}, reset = RESET_PHASE + PHASE_END, filter = function(m) return not m:IsType(TYPE_XYZ) end,
  }, p)
  if Duel.SpecialSummon(e:GetTargets(), p) == 0 then return end
  local canAttach = Duel.Has(s.isHolder, p, LOCATION_MZONE) and Duel.Has(aux.IsEmbercrestMonster, p, LOCATION_DECK)
  if not canAttach or not Duel.SelectYesNo(p, aux.Stringid(id, 1)) then return end
  local holder = Duel.Select(aux.Stringid(id, 2), p, s.isHolder, LOCATION_MZONE, 0):First()
  Duel.Attach(holder, Duel.Select(SELECT_XYZ_MATERIAL, p, aux.IsEmbercrestMonster, LOCATION_DECK, 0))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE | CATEGORY_FROM_DECK, operation = s.operation,
    target = aux.Target(aux.CanSummon(s.isFallen), LOCATION_GRAVE | LOCATION_REMOVED, 0, 1, 1, SELECT_SPECIAL_SUMMON),
  })
end
