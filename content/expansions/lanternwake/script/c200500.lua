-- One Lamp for Each Name
local s, id = GetID()

function s.filter(m) return m:IsFaceup() and m:IsSetCard(0x1DD) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_TO_HAND | CATEGORY_SPECIAL_SUMMON, possible = aux.Exists(s.filter, LOCATION_REMOVED),
    operation = function(_, p)
      local called = Duel.Select(SELECT_ADD_TO_HAND, p, s.filter, LOCATION_REMOVED, 0):First()
      if not called then return end
      local mayCome = Duel.CountCards(p, LOCATION_REMOVED) >= 5 and called:IsCanBeSpecialSummoned()
      if mayCome and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then Duel.SpecialSummon(called, p) else Duel.SendToHand(called) end
    end,
  })
end
