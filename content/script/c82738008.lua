-- Scorchveil Encore
local s, id = GetID()

local fuse = aux.MaterialSummon{kind = REASON_FUSION, to = LOCATION_REMOVED}

function s.isCalledBack(m) return m:IsMonster() and not m:IsType(TYPES_EXTRA_DECK) and (m:IsCode(68468459) or m:IsSetCard(0x164)) end

function s.operation(e, p)
  if Duel.SendToHand(e:GetTargets()) > 0 and fuse.can(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then fuse.act(e, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE | CATEGORY_SPECIAL_SUMMON, operation = s.operation,
  }, aux.Recovers(s.isCalledBack)))
end
